using System.Collections.Concurrent;
using System.Reflection;

namespace Engine.Templates;

/// <summary>
/// Handlers written by name in templates, such as click="OnClose" or click="OnTab(2)". The method is looked up
/// on the nearest component above that has it; it takes nothing, the sender, or the written argument.
/// </summary>
internal sealed class Handlers
{
    private static readonly ConcurrentDictionary<(Type, string), MethodInfo?> Methods = new();
    private static readonly ConcurrentDictionary<Type, Action<object, Action>> Listeners = new();

    private readonly string method;
    private readonly string? argument;

    public Handlers(string text)
    {
        int open = text.IndexOf('(');
        method = open < 0 ? text.Trim() : text[..open].Trim();
        argument = open < 0 ? null : text[(open + 1)..].TrimEnd(')', ' ');
    }

    public string Method => method;

    public static bool IsSignal(Type type) => type == typeof(Signal)
        || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Signal<>));

    public static MethodInfo? FindMethod(Type type, string name) => Methods.GetOrAdd((type, name), static key =>
        key.Item1.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(method => method.Name == key.Item2 && method.GetParameters().Length <= 1)
            .OrderBy(method => method.GetParameters().Length)
            .FirstOrDefault());

    public void Listen(object signal, Component sender)
    {
        if (signal is Signal plain)
            plain.Add(() => Call(sender));
        else
            Listeners.GetOrAdd(signal.GetType(), MakeListener)(signal, () => Call(sender));
    }

    /// <summary>What is wrong with calling this method from the sender; null when it can be called.</summary>
    public string? Problem(MethodInfo found, Type sender)
    {
        if (found.GetParameters() is not [{ } parameter])
            return argument == null ? null : $"{method} takes no argument";
        if (argument == null)
            return parameter.ParameterType.IsAssignableFrom(sender) ? null : $"{method} needs an argument, as in {method}(1)";
        try
        {
            Values.Parse(parameter.ParameterType, argument);
            return null;
        }
        catch (FormatException error)
        {
            return error.Message;
        }
    }

    private void Call(Component sender)
    {
        for (Node? node = sender.Node; node != null; node = node.Parent)
        {
            foreach (Component component in node.Components)
            {
                if (FindMethod(component.GetType(), method) is not { } found)
                    continue;
                Invoke(found, component, sender);
                return;
            }
        }
        Log.Warn($"'{sender.Node.Name}' finds no method {method} above it");
    }

    private void Invoke(MethodInfo found, Component target, Component sender)
    {
        object?[] arguments = found.GetParameters() is [{ } parameter]
            ? [argument == null ? sender : Values.Parse(parameter.ParameterType, argument)]
            : [];
        found.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    private static Action<object, Action> MakeListener(Type signal) => typeof(Handlers)
        .GetMethod(nameof(ListenTo), BindingFlags.Static | BindingFlags.NonPublic)!
        .MakeGenericMethod(signal.GetGenericArguments()).CreateDelegate<Action<object, Action>>();

    private static void ListenTo<T>(object signal, Action call) => ((Signal<T>)signal).Add(_ => call());
}
