namespace Shared.Packets.Wire;

/// <summary>
/// The only classes that may stand where a record of this one is declared. The record then tells its class by name, and a
/// name that isn't among them fails the read.
/// </summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class VariantsAttribute(params Type[] types) : Attribute
{
    public IReadOnlyList<Type> Types => types;
}
