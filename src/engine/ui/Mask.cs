namespace GameEngine;

/// <summary>Shows what lies below it only within its rectangle, while it is switched on.</summary>
public class Mask(string name = "") : Element(name)
{
    public bool IsOn { get; set => SetLook(ref field, value); } = true;

    /// <summary>Of its corners.</summary>
    public float Radius { get; set => SetLook(ref field, value); }

    protected internal override bool ClipsChildren => IsOn;

    protected internal override float ClipRadius => Radius;
}
