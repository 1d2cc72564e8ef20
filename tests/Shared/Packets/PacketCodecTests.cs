/*
 * Checks how PacketCodec turns records into MessagePack maps with field names as keys, and back.
 * Small records of its own show nested and missing values, while reflection goes through the
 * concrete packets of the shared assembly. The MessagePack library serves as an independent reader
 * and writer, so an error made alike in both directions of the codec can still be seen.
 */
using System.Reflection;
using MessagePack;

namespace Tests.Shared.Packets;

public class PacketCodecTests
{
    private class Outer : PacketBase
    {
        public Inner[]? list;
        /// <summary>
        /// This default and the one of text are not empty, so a test can tell a field left alone
        /// from one that was overwritten.
        /// </summary>
        public DayOfWeekType day = DayOfWeekType.Friday;
        public Dictionary<int, string> byNumber = [];
        public string text = "as before";
    }

    private struct Inner
    {
        public short small;
        public long large;
    }

    /// <summary>
    /// Only signed forms are used beyond the single byte. 128 would fit into an unsigned byte, yet
    /// it takes D1 with two bytes, and 2^31, too large for 32 bits with a sign, takes D3 with
    /// eight.
    /// </summary>
    [Theory]
    [InlineData(0, "00")]
    [InlineData(127, "7F")]
    [InlineData(128, "D10080")]
    [InlineData(200, "D100C8")]
    [InlineData(-5, "FB")]
    [InlineData(-33, "D0DF")]
    [InlineData(-129, "D1FF7F")]
    [InlineData(32768, "D200008000")]
    [InlineData(1L << 31, "D30000000080000000")]
    public void WholeNumbersTakeTheShortestFormWithASign(long number, string bytes) =>
        Assert.Equal(bytes, Convert.ToHexString(PacketCodec.Write(number)));

    [Fact]
    public void ARecordComesBack()
    {
        Outer record = new() { no = 5, list = [new Inner { small = -5, large = 1L << 40 }], byNumber = { [7] = "seven" } };

        Outer read = PacketCodec.Read<Outer>(PacketCodec.Write(record))!;

        Assert.Equal((5, (short)-5, 1L << 40), (read.no, read.list![0].small, read.list[0].large));
        Assert.Equal((DayOfWeekType.Friday, "seven"), (read.day, read.byNumber[7]));
    }

    [Fact]
    public void NoFieldOfAnyPacketIsLost()
    {
        // Collects the names of fields that fail instead of stopping at the first, so the message
        // lists them all. Inherited fields are included; those of non-primitive types are not.
        var lost =
            from packet in typeof(PacketBody).Assembly.GetTypes()
            where packet.IsSubclassOf(typeof(PacketBody)) && !packet.IsAbstract
            from field in packet.GetFields(BindingFlags.Public | BindingFlags.Instance)
            where field.FieldType.IsPrimitive && !ComesBack(packet, field)
            select $"{packet.Name}.{field.Name}";

        Assert.Empty(lost);
    }

    [Fact]
    public void FieldsOfTheBaseComeFirst()
    {
        var packet = new RQPacket<SubMission> { body = new SubMission { missionId = 3, done = 1 } };

        string json = MessagePackSerializer.ConvertToJson(PacketCodec.Write(packet));

        // The library keeps the order of the map, so the text shows that the body is written after
        // the inherited fields.
        Assert.Equal("""{"userKey":0,"no":0,"version":"","sessionId":"","sig":"","body":{"missionId":3,"done":1}}""", json);
    }

    [Fact]
    public void WhatIsUnknownOrMissingChangesNothing()
    {
        byte[] bytes = MessagePackSerializer.ConvertFromJson("""{"no":9,"later":[1,{"a":2}],"day":"sunday","text":null}""");

        Outer read = PacketCodec.Read<Outer>(bytes)!;

        // The unknown key is skipped with its nested value, the enum's name is matched without
        // regard to case, and null leaves the default text in place.
        Assert.Equal((9, DayOfWeekType.Sunday, "as before"), (read.no, read.day, read.text));
    }

    /// <summary>
    /// In order: a map of five entries with none following, a list that claims 4,294,967,280 items,
    /// a text where no expects a number, the fraction 1.0, which is refused although it is whole,
    /// and a list instead of a map.
    /// </summary>
    [Theory]
    [InlineData("85", "cut off")]
    [InlineData("81A46C697374DDFFFFFFF0", "a list longer than the packet")]
    [InlineData("81A26E6FA161", "a text for a number")]
    [InlineData("81A26E6FCB3FF0000000000000", "a fraction for a whole number")]
    [InlineData("93010203", "no map")]
    public void WhatIsNoPacketIsRefused(string bytes, string why)
    {
        // The exception is recorded first so that its type can be checked with the case's
        // description as the message. Any other type of exception fails the test, too.
        Exception? refusal = Record.Exception(() => PacketCodec.Read<Outer>(Convert.FromHexString(bytes)));

        Assert.True(refusal is MessagePackSerializationException, why);
    }

    private static bool ComesBack(Type packet, FieldInfo field)
    {
        // 1 becomes true for a bool and differs from the zero that a lost field would normally
        // have.
        object record = Activator.CreateInstance(packet)!, one = Convert.ChangeType(1, field.FieldType);
        field.SetValue(record, one);
        return one.Equals(field.GetValue(PacketCodec.Read(packet, PacketCodec.Write(record))));
    }
}
