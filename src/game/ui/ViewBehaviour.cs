namespace Game.Ui;

/// <summary>A component on the root element of a view.</summary>
public abstract class ViewBehaviour : Component
{
    const int PrepareFrames = 10;

    bool isPreparing;

    public Element View => (Element)Object;

    /// <summary>Activates a hidden view for a few frames, invisible and untouchable, so that it is laid out before it is needed.</summary>
    protected async Task LayOutUnseen()
    {
        if (View.Active) return;
        isPreparing = true;
        View.Opacity = 0;
        View.BlocksTouches = false;
        View.Active = true;
        await Wait.Frames(PrepareFrames);
        EndLayOutUnseen();
    }

    /// <summary>Ends <see cref="LayOutUnseen"/> early. Call it before showing the view, or the view would be hidden again.</summary>
    protected void EndLayOutUnseen()
    {
        if (!isPreparing) return;
        isPreparing = false;
        View.Active = false;
        View.Opacity = 1;
        View.BlocksTouches = true;
    }
}
