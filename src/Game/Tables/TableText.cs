namespace Game.Tables;

internal static class TableText
{
    public static TextReader? Open(string file, bool bundle) => throw new NotImplementedException();
    public static TextReader? OpenPackaged(string file) => throw new NotImplementedException();
}
