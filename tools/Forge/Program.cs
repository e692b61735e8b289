Console.WriteLine("forge: nothing to forge yet");
