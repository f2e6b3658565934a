namespace GameEngine;

/// <summary>Shows what lies below it only within its rectangle, while it is switched on.</summary>
public class Mask(string name = "") : Element(name)
{
    bool isOn = true;
    float radius;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            Redraw();
        }
    }

    /// <summary>Of its corners.</summary>
    public float Radius
    {
        get => radius;
        set
        {
            if (radius == value) return;
            radius = value;
            Redraw();
        }
    }

    protected internal override bool ClipsChildren => isOn;

    protected internal override float ClipRadius => radius;
}
