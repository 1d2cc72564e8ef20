using System.Collections.Immutable;
using System.Reflection;
using System.Reflection.Emit;

namespace Content.Checks.Code;

/// <summary>
/// Follows the numbers that stand in a method to the calls that they are handed to, through choices such as
/// "many ? 1001 : 1002".
/// </summary>
internal sealed class ConstantFlow
{
    /// <summary>Tells where a call stands and which numbers each of its arguments may be; none when that isn't known.</summary>
    public delegate void Call(int offset, MethodBase method, IReadOnlyList<ImmutableHashSet<int>> arguments);

    private static readonly ImmutableHashSet<int> Unknown = [];

    private readonly MethodBase method;
    private readonly Call onCall;
    private readonly Dictionary<int, Instruction> steps;

    /// <summary>What is known before each step that can be reached.</summary>
    private readonly Dictionary<int, Knowledge> states = [];
    private readonly Stack<int> waiting = [];

    /// <summary>Which numbers may lie on the stack, the top first, and in the variables.</summary>
    private sealed record Knowledge(ImmutableStack<ImmutableHashSet<int>> Stack, ImmutableDictionary<int, ImmutableHashSet<int>> Variables)
    {
        public static readonly Knowledge None = new([], ImmutableDictionary<int, ImmutableHashSet<int>>.Empty);

        public ImmutableHashSet<int> this[int variable] => Variables.GetValueOrDefault(variable, Unknown);

        public Knowledge Push(ImmutableHashSet<int> numbers) => this with { Stack = Stack.Push(numbers) };

        public Knowledge Pop(int count)
        {
            var stack = Stack;
            for (; count > 0; count--)
                stack = stack.Pop();
            return this with { Stack = stack };
        }

        /// <summary>What is known where two ways meet; the same object when the other adds nothing.</summary>
        public Knowledge Join(Knowledge other)
        {
            Knowledge joined = new(
                ImmutableStack.CreateRange(Stack.Zip(other.Stack, (one, two) => one.Union(two)).Reverse()),
                Variables.SetItems(other.Variables.Select(it => KeyValuePair.Create(it.Key, this[it.Key].Union(it.Value)))));
            return joined.Size == Size ? this : joined;
        }

        private int Size => Stack.Sum(numbers => numbers.Count) + Variables.Sum(variable => variable.Value.Count);
    }

    private ConstantFlow(MethodBase method, MethodBody body, Call onCall)
    {
        this.method = method;
        this.onCall = onCall;
        steps = Instruction.Read(body.GetILAsByteArray()!);
        Reach(0, Knowledge.None);
        foreach (ExceptionHandlingClause clause in body.ExceptionHandlingClauses)
        {
            bool catches = clause.Flags is ExceptionHandlingClauseOptions.Clause or ExceptionHandlingClauseOptions.Filter;
            Reach(clause.HandlerOffset, catches ? Knowledge.None.Push(Unknown) : Knowledge.None);
            if (clause.Flags == ExceptionHandlingClauseOptions.Filter)
                Reach(clause.FilterOffset, Knowledge.None.Push(Unknown));
        }
    }

    public static void Follow(MethodBase method, Call onCall)
    {
        if (method.GetMethodBody() is { } body)
            new ConstantFlow(method, body, onCall).Run();
    }

    private void Run()
    {
        while (waiting.TryPop(out int offset))
        {
            Instruction step = steps[offset];
            if (Do(step, states[offset]) is not { } after)
                continue;
            foreach (int target in step.Targets)
                Reach(target, after);
            if (step.Code.FlowControl is not (FlowControl.Branch or FlowControl.Return or FlowControl.Throw))
                Reach(step.Next, after);
        }
    }

    private void Reach(int offset, Knowledge before)
    {
        if (states.TryGetValue(offset, out Knowledge? known))
        {
            before = known.Join(before);
            if (ReferenceEquals(before, known))
                return;
        }
        states[offset] = before;
        waiting.Push(offset);
    }

    /// <summary>What is known after a step; null when it can't be followed.</summary>
    private Knowledge? Do(Instruction step, Knowledge before)
    {
        OpCode code = step.Code;
        if (code == OpCodes.Dup)
            return before.Push(before.Stack.Peek());
        if (step.Constant is { } number)
            return before.Push([number]);
        if (step.Loaded is { } loaded)
            return before.Push(before[loaded]);
        if (step.Stored is { } stored)
            return before.Pop(1) with { Variables = before.Variables.SetItem(stored, before.Stack.Peek()) };
        if (code == OpCodes.Leave || code == OpCodes.Leave_S)
            return before with { Stack = [] };
        if (code == OpCodes.Call || code == OpCodes.Callvirt || code == OpCodes.Newobj)
            return DoCall(step, before);
        if (code.StackBehaviourPop == StackBehaviour.Varpop)
            return null;
        Knowledge after = before.Pop(Count(code.StackBehaviourPop));
        for (int i = Count(code.StackBehaviourPush); i > 0; i--)
            after = after.Push(Unknown);
        return after;
    }

    private Knowledge DoCall(Instruction step, Knowledge before)
    {
        Type[]? ofType = method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;
        Type[]? ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        MethodBase called = method.Module.ResolveMethod(step.Number, ofType, ofMethod)!;
        int count = called.GetParameters().Length;
        onCall(step.Offset, called, [.. before.Stack.Take(count).Reverse()]);
        bool isNew = step.Code == OpCodes.Newobj;
        Knowledge after = before.Pop(called.IsStatic || isNew ? count : count + 1);
        return isNew || (called is MethodInfo info && info.ReturnType != typeof(void)) ? after.Push(Unknown) : after;
    }

    /// <summary>How many values a behaviour such as "Popref_popi" speaks of.</summary>
    private static int Count(StackBehaviour behaviour) =>
        behaviour is StackBehaviour.Pop0 or StackBehaviour.Push0 ? 0 : behaviour.ToString().Split('_').Length;
}
