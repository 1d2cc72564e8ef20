using System.Runtime.ExceptionServices;

namespace Content;

/// <summary>Work over all cores. Items are handed out one by one, since some take a hundred times as long as others.</summary>
public static class AtOnce
{
    /// <summary>The results in the order of the items. The first failure is thrown as it was.</summary>
    public static TResult[] Make<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> make)
    {
        var results = new TResult[items.Count];
        try
        {
            Parallel.For(0, items.Count, i => results[i] = make(items[i]));
        }
        catch (AggregateException error)
        {
            ExceptionDispatchInfo.Throw(error.Flatten().InnerExceptions[0]);
        }
        return results;
    }
}
