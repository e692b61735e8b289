namespace Game.Online;

/// <summary>The fields of a form, in the order in which they were added.</summary>
public sealed class FormData
{
    readonly List<KeyValuePair<string, string>> fields = [];
    readonly List<(string Key, string Path)> files = [];

    /// <summary>Files are sent only when this is set. The protocol never sets it.</summary>
    public bool IsMultipartForm { get; set; }

    public FormData AddDataSection(string key, string value)
    {
        fields.Add(new(key, value));
        return this;
    }

    public void AddFileSection(string key, string path) => files.Add((key, path));

    public HttpContent ToContent()
    {
        if (!IsMultipartForm) return new FormUrlEncodedContent(fields);
        var sections = new MultipartFormDataContent();
        foreach (var (key, value) in fields) sections.Add(new StringContent(value), key);
        foreach (var (key, path) in files) sections.Add(new ByteArrayContent(File.ReadAllBytes(path)), key, Path.GetFileName(path));
        return sections;
    }
}
