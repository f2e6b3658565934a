namespace GameEngine;

/// <summary>Clips its children to its rectangle while enabled.</summary>
public class Mask(string name = "") : Element(name)
{
    public bool IsOn { get; set => SetLook(ref field, value); } = true;

    /// <summary>The corner radius.</summary>
    public float Radius { get; set => SetLook(ref field, value); }

    protected internal override bool ClipsChildren => IsOn;

    protected internal override float ClipRadius => Radius;
}
