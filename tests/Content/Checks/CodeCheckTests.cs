/*
 * Lets ConstantFlow read the body of Sample.Code and collects which numbers can reach the second
 * argument of Take. Sample exists only as something to read, with one call for each way a number
 * can come there.
 */
using Content.Checks.Code;

namespace Tests.Content.Checks;

/// <summary>Numbers in code are found wherever they come from. These methods are read, never run.</summary>
public class CodeCheckTests
{
    [Fact]
    public void FollowsNumbersToTheCallsThatTakeThem()
    {
        HashSet<int> found = [];
        ConstantFlow.Follow(typeof(Sample).GetMethod(nameof(Sample.Code))!, (_, called, arguments) =>
        {
            // Arguments count from 0, so 1 is the id and 0 the text.
            if (called.Name == nameof(Sample.Take))
                found.UnionWith(arguments[1]);
        });

        // 1 is written in the call, 2 and 3 come from a condition, 4, 500 and 70000 from a switch,
        // 5 and 6 through a local. The sum kind + 1 must add nothing.
        Assert.Equal([1, 2, 3, 4, 5, 6, 500, 70000], found.Order());
    }

    private static class Sample
    {
        public static void Code(bool many, int kind)
        {
            Take("plain", 1);
            Take(many ? "a" : "b", many ? 2 : 3);
            Take("in turn", kind switch { 0 => 4, 1 => 500, _ => 70000 });
            int stored = many ? 5 : 6;
            Take("stored", stored);
            Take("unknown", kind + 1);
        }

        /// <summary>
        /// Fails if it is ever run, as the code is only to be read.
        /// </summary>
        public static void Take(string text, [TextId] int id) => Assert.Fail($"{text} {id}");
    }
}
