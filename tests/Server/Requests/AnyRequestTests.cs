/*
 * Draws thousands of random requests for the operations found by reflection and fails if one of
 * them is answered with a system error. The test first pairs each path with the type of its body,
 * then lets four signed-in visitors send bodies that Make fills field by field from Numbers and
 * Words. Clock, world and visitors live through the whole loop, so each request meets the state
 * that earlier ones left behind.
 */
using System.Reflection;
using Bench;
using Server;
using Server.Requests;

namespace Tests.Server.Requests;

/// <summary>Every operation gets requests that are well-formed and make little sense.</summary>
public class AnyRequestTests : TownTest
{
    private const int REQUESTS = 3000;
    private const int MINUTE = 60;

    /// <summary>
    /// Repeated entries are drawn more often: 1 stands here three times among 37, so about one draw
    /// in twelve gives it.
    /// </summary>
    private static readonly long[] Numbers =
    [
        0, 0, 1, 1, 1, 2, 2, 2, 3, 3, 4, 5, 6, 7, 10, 40, 100, 190, 1120, 1998, 10001, 10002, 10003, 10050, 90100, 91100, 950100, 950250, 950800, 1_000_000_007,
        -1, short.MaxValue, int.MaxValue, long.MaxValue, short.MinValue, int.MinValue, long.MinValue,
    ];

    private static readonly string[] Words = ["", "1", "fern", "en", "Asia/Seoul", "\0", "ß'\"; DROP TABLE player; --", new('x', 5000)];

    /// <summary>
    /// The loop and Make share this one sequence, so one draw more or less changes every request
    /// after it.
    /// </summary>
    private readonly Rng chance = new(1);

    private protected override IReadOnlyCollection<LimitedEvent> Events => Enum.GetValues<LimitedEvent>();

    [Fact]
    public void NoneBreaksTheTown()
    {
        (string Path, Type Body)[] all =
        [
            .. typeof(World).Assembly.GetTypes().SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
                .Select(method => (method.GetCustomAttribute<OperationAttribute>(), method)).Where(it => it.Item1 is { IsBare: false })
                .Select(it => (it.Item1!.Path, it.method.GetParameters() is [_, var body] ? body.ParameterType : typeof(PacketBody))),
        ];
        Visitor[] visitors = [.. Enumerable.Range(0, 4).Select(i => new Visitor(world, $"device {i}").SignIn())];
        List<string> broken = [];
        for (int i = 0; i < REQUESTS; i++)
        {
            int who = chance.Int(0, visitors.Length);
            Visitor visitor = visitors[who];
            (string path, Type type) = all[chance.Int(0, all.Length)];
            PacketBody body = (PacketBody)Make(type)!;
            // About 60 of the 3000 requests are preceded by a jump of 0 to 599 minutes, together
            // some twelve days.
            if (chance.Int(0, 50) == 0)
                clock.Pass(chance.Int(0, 600) * MINUTE);
            // Other refusals are fine, since most of these requests deserve one.
            if (visitor.CodeOf(path, body) == ResponseError.SYSTEM_ERROR)
                broken.Add(path);
            // Who has left for good is followed by somebody new.
            if (path == "api/user/withdraw")
                visitors[who] = new Visitor(world, $"device {i}").SignIn();
            else if (path == "api/account/logout" || chance.Int(0, 100) == 0)
                visitor.SignIn();
        }
        Assert.True(broken.Count == 0, string.Join('\n', broken.Distinct().Concat(clock.Problems.TakeLast(5))));
    }

    private object? Make(Type type)
    {
        if (type == typeof(string))
            return Words[chance.Int(0, Words.Length)];
        if (type == typeof(bool))
            return chance.Int(0, 2) == 1;
        if (type.IsPrimitive)
            return MakeNumber(type);
        if (type.IsArray)
        {
            Array list = Array.CreateInstance(type.GetElementType()!, chance.Int(0, 4));
            for (int i = 0; i < list.Length; i++)
                list.SetValue(Make(type.GetElementType()!), i);
            return list;
        }
        // Needs a constructor without parameters and fills only public fields. A type with a field
        // of its own type would recurse without end.
        object made = Activator.CreateInstance(type)!;
        foreach (FieldInfo field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
            field.SetValue(made, Make(field.FieldType));
        return made;
    }

    private object MakeNumber(Type type)
    {
        long number = Numbers[chance.Int(0, Numbers.Length)];
        // The casts cut off high bits: 90100 becomes 24564 as a short. Other types get 0 to 99,
        // and the remainder is taken first because Math.Abs throws on long.MinValue.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Int16 => (short)number,
            TypeCode.Int32 => (int)number,
            TypeCode.Int64 => number,
            TypeCode.Single => (float)number,
            TypeCode.Double => (double)number,
            _ => Convert.ChangeType(Math.Abs(number % 100), type),
        };
    }
}
