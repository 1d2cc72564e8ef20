namespace Engine.Widgets;

/// <summary>
/// A control that holds a value and tells of its changes. What its own listeners write while they are told
/// counts, but calls nobody again.
/// </summary>
public abstract class ValueControl : TouchArea
{
    private bool tells;

    [Authored("change")]
    public Signal Changed => field ??= new Signal();

    protected void TellChange()
    {
        // Before the first showing, the window that holds the control is still being filled.
        if (tells || !Created)
            return;
        tells = true;
        try
        {
            Changed.Raise();
        }
        finally
        {
            tells = false;
        }
    }
}
