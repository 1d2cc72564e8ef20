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
    private static readonly ConcurrentDictionary<Type, Action<object, Authored>> Listeners = new();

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

    public void Listen(object signal, Component sender) => Listen(signal, new Authored(this, sender, null));

    private static void Listen(object signal, Authored listener)
    {
        if (signal is Signal plain)
            plain.Add(listener.Call);
        else
            Listeners.GetOrAdd(signal.GetType(), MakeListener)(signal, listener);
    }

    /// <summary>Lets a copied signal call what the original calls: what was written in a template, as seen from the copy.</summary>
    public static void Share<TListener>(SignalBase<TListener> from, SignalBase<TListener> to, Func<Component, Component?> copyOf)
        where TListener : Delegate => from.ShareWith(to, listener =>
    {
        if (listener.Target is not Authored known || copyOf(known.Sender) is not { } sender)
            return false;
        Listen(to, new Authored(known.Handlers, sender, known));
        return true;
    });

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

    /// <summary>False when nothing above the sender has the method.</summary>
    private bool TryCall(Component sender)
    {
        for (Node? node = sender.Node; node != null; node = node.Parent)
        {
            foreach (Component component in node.Components)
            {
                if (FindMethod(component.GetType(), method) is not { } found)
                    continue;
                Invoke(found, component, sender);
                return true;
            }
        }
        return false;
    }

    private void Invoke(MethodInfo found, Component target, Component sender)
    {
        object?[] arguments = found.GetParameters() is [{ } parameter]
            ? [argument == null ? sender : Values.Parse(parameter.ParameterType, argument)]
            : [];
        found.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    private static Action<object, Authored> MakeListener(Type signal) => typeof(Handlers)
        .GetMethod(nameof(ListenTo), BindingFlags.Static | BindingFlags.NonPublic)!
        .MakeGenericMethod(signal.GetGenericArguments()).CreateDelegate<Action<object, Authored>>();

    private static void ListenTo<T>(object signal, Authored listener) => ((Signal<T>)signal).Add(listener.Call);

    /// <param name="Origin">What the listener was copied from; it helps out when the copy lies where nobody has the method.</param>
    private sealed record Authored(Handlers Handlers, Component Sender, Authored? Origin)
    {
        public void Call()
        {
            if (Handlers.TryCall(Sender))
                return;
            if (Origin != null)
                Origin.Call();
            else
                Log.Warn($"'{Sender.Node.Name}' finds no method {Handlers.Method} above it");
        }

        public void Call<T>(T _) => Call();
    }
}
