namespace Game.Ui;

/// <summary>The background plate of a screen's section.</summary>
public class Panel : Plate
{
    public Panel(string name = "") : base(name) => Look = Style.Panel;
}
