namespace Game.Core.States;

/// <summary>Listeners in call order, each once. Whoever walks the array isn't disturbed by changes to the list.</summary>
public class ListenerList(int maxSize)
{
    private readonly List<object> listenerArray = new(maxSize);
    private object[]? iteratorArray;

    public virtual void Destroy()
    {
        listenerArray.Clear();
        iteratorArray = null;
    }

    public virtual void AddListener(object l) => Insert(listenerArray.Count, l);
    public virtual void AddListenerToFront(object l) => Insert(0, l);

    public virtual void RemoveListener(object l)
    {
        if (listenerArray.Remove(l))
            iteratorArray = null;
    }

    public virtual object[] GetElementArray() => iteratorArray ??= [.. listenerArray];
    public virtual bool Contains(object l) => listenerArray.Contains(l);
    public virtual int Length() => GetElementArray().Length;

    private void Insert(int at, object l)
    {
        if (listenerArray.Contains(l))
            return;
        listenerArray.Insert(at, l);
        iteratorArray = null;
    }
}
