/*
 * Lets a field declared as a base class hold any of the listed classes. Writing puts the class
 * name under "_type" ahead of the fields; reading looks for that name first and then hands the
 * whole map to the matching RecordForm.
 */
using System.Text;
using MessagePack;

namespace Shared.Packets.Wire;

/// <summary>A record of one of several classes. One member more tells which.</summary>
internal sealed class VariantForm : Form
{
    private const string KIND = "_type";
    private static readonly byte[] KindKey = Encoding.UTF8.GetBytes(KIND);

    private readonly Dictionary<string, RecordForm> forms;

    /// <summary>
    /// Simple names are the keys, so two listed classes can't share one even from different
    /// namespaces.
    /// </summary>
    public VariantForm(IEnumerable<Type> types) => forms = types.ToDictionary(type => type.Name, type => new RecordForm(type));

    public override void Write(ref MessagePackWriter writer, object? value)
    {
        if (value == null)
        {
            writer.WriteNil();
            return;
        }
        string kind = value.GetType().Name;
        // A class that isn't listed throws here.
        RecordForm form = forms[kind];
        writer.WriteMapHeader(form.Length + 1);
        writer.WriteString(KindKey);
        writer.Write(kind);
        form.WriteFields(ref writer, value);
    }

    public override object? Read(ref MessagePackReader reader, int depth)
    {
        if (reader.TryReadNil())
            return null;
        // A second reader searches, so the first still stands at the map header when RecordForm
        // reads it and passes over "_type" as an unknown key. The name may therefore stand
        // anywhere in the map.
        MessagePackReader ahead = reader.CreatePeekReader();
        for (int left = CheckLength(ahead, ahead.ReadMapHeader(), depth); left > 0; left--)
        {
            if (ahead.ReadString() != KIND)
                ahead.Skip();
            else if (ahead.ReadString() is { } kind && forms.TryGetValue(kind, out RecordForm? form))
                return form.Read(ref reader, depth);
            else
                break;
        }
        throw new MessagePackSerializationException("The record doesn't tell what it is.");
    }
}
