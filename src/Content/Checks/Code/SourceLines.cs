using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Content.Checks.Code;

/// <summary>Where compiled code came from, as the compiler noted beside it.</summary>
internal sealed class SourceLines : IDisposable
{
    private readonly MetadataReaderProvider? notes;

    public SourceLines(Assembly assembly)
    {
        string file = Path.ChangeExtension(assembly.Location, ".pdb");
        if (File.Exists(file))
            notes = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(file));
    }

    public ContentProblem Wrong(MethodBase method, int offset, string what)
    {
        if (notes?.GetMetadataReader() is { } reader)
        {
            var handle = MetadataTokens.MethodDefinitionHandle(method.MetadataToken & 0xFFFFFF);
            SequencePoint point = reader.GetMethodDebugInformation(handle).GetSequencePoints()
                .LastOrDefault(point => point.Offset <= offset && !point.IsHidden);
            if (!point.Document.IsNil)
                return new ContentProblem(reader.GetString(reader.GetDocument(point.Document).Name), point.StartLine, what);
        }
        return new ContentProblem($"{method.DeclaringType}.{method.Name}", 0, what);
    }

    /// <summary>The compiler notes nothing of fields, so their type's files are searched.</summary>
    public ContentProblem Wrong(FieldInfo field, string what)
    {
        string type = field.DeclaringType!.Name;
        foreach (string file in Files().Where(file => Path.GetFileName(file).StartsWith(type, StringComparison.Ordinal) && File.Exists(file)))
        {
            int line = Array.FindIndex(File.ReadAllLines(file), text => text.Contains($" {field.Name} ", StringComparison.Ordinal));
            if (line >= 0)
                return new ContentProblem(file, line + 1, what);
        }
        return new ContentProblem($"{type}.{field.Name}", 0, what);
    }

    private IEnumerable<string> Files() => notes?.GetMetadataReader() is { } reader
        ? reader.Documents.Select(document => reader.GetString(reader.GetDocument(document).Name))
        : [];

    public void Dispose() => notes?.Dispose();
}
