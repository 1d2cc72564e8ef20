using System.Reflection;
using System.Reflection.Emit;

namespace Content.Checks.Code;

/// <summary>A step of a compiled method.</summary>
/// <param name="Number">What stands behind the code: a number, a token, or how far a jump goes.</param>
/// <param name="Targets">Where a jump may lead.</param>
internal sealed record Instruction(int Offset, int Next, OpCode Code, int Number, int[] Targets)
{
    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    /// <summary>The number that it puts onto the stack.</summary>
    public int? Constant => Code == OpCodes.Ldc_I4 || Code == OpCodes.Ldc_I4_S ? Number : Among(OpCodes.Ldc_I4_M1, OpCodes.Ldc_I4_8) - 1;

    /// <summary>The variable that it reads or writes.</summary>
    public int? Loaded => Code == OpCodes.Ldloc || Code == OpCodes.Ldloc_S ? Number : Among(OpCodes.Ldloc_0, OpCodes.Ldloc_3);
    public int? Stored => Code == OpCodes.Stloc || Code == OpCodes.Stloc_S ? Number : Among(OpCodes.Stloc_0, OpCodes.Stloc_3);

    /// <summary>The steps of a method by their place in it.</summary>
    public static Dictionary<int, Instruction> Read(byte[] body)
    {
        Dictionary<int, Instruction> steps = [];
        for (int at = 0; at < body.Length;)
        {
            Instruction step = Read(body, at);
            steps[at] = step;
            at = step.Next;
        }
        return steps;
    }

    private int? Among(OpCode first, OpCode last) =>
        Code.Value >= first.Value && Code.Value <= last.Value ? Code.Value - first.Value : null;

    private static Instruction Read(byte[] body, int start)
    {
        int at = start;
        short value = body[at++];
        if (value == 0xFE)
            value = (short)(0xFE00 | body[at++]);
        OpCode code = Codes[value];
        switch (code.OperandType)
        {
            case OperandType.InlineNone:
                return new Instruction(start, at, code, 0, []);
            case OperandType.ShortInlineI:
                return new Instruction(start, at + 1, code, (sbyte)body[at], []);
            case OperandType.ShortInlineVar:
                return new Instruction(start, at + 1, code, body[at], []);
            case OperandType.ShortInlineBrTarget:
                return new Instruction(start, at + 1, code, 0, [at + 1 + (sbyte)body[at]]);
            case OperandType.InlineBrTarget:
                return new Instruction(start, at + 4, code, 0, [at + 4 + BitConverter.ToInt32(body, at)]);
            case OperandType.InlineSwitch:
                int count = BitConverter.ToInt32(body, at);
                int next = at + 4 + 4 * count;
                return new Instruction(start, next, code, 0,
                    [.. Enumerable.Range(1, count).Select(way => next + BitConverter.ToInt32(body, at + 4 * way))]);
            case OperandType.InlineVar:
                return new Instruction(start, at + 2, code, BitConverter.ToUInt16(body, at), []);
            case OperandType.InlineI8 or OperandType.InlineR:
                return new Instruction(start, at + 8, code, 0, []);
            default:
                return new Instruction(start, at + 4, code, BitConverter.ToInt32(body, at), []);
        }
    }
}
