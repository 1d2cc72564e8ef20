namespace Game.Tables;

/// <summary>Opens the text of a table. A missing file is no error: a language may lack a table, for example.</summary>
internal static class TableText
{
    public static TextReader? Open(string file, bool bundle)
    {
        if (!bundle)
            return File.Exists(file) ? File.OpenText(file) : null;
        Assets assets = App.Current.Assets;
        return assets.Has(file) && assets.Load<string>(file) is { } text ? new StringReader(text) : null;
    }

    public static TextReader? OpenPackaged(string file)
    {
        Assets assets = App.Current.Assets;
        return assets.BuiltIn is { } source && source.Find(file) is { } name && assets.Read<string>(source.Source, name, file) is { } text
            ? new StringReader(text)
            : null;
    }
}
