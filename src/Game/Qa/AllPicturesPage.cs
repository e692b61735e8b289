namespace Game.Qa;

/// <summary>Every picture that the build has made, in one list.</summary>
public sealed class AllPicturesPage : Component
{
    [Child("Pictures")] readonly ListView list = null!;

    protected override void Started() =>
        list.Fill(Directory.GetFiles(Content.PathOfMade("pictures")).Order(StringComparer.Ordinal),
            (row, file) => ((Picture)row).Source = Path.GetFileNameWithoutExtension(file));
}
