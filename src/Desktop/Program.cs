Console.Error.WriteLine("There is no window yet.");
return 1;
