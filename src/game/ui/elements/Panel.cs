namespace Game.Ui;

/// <summary>The plate that holds the parts of a screen.</summary>
public class Panel : Plate
{
    public Panel(string name = "") : base(name) => Look = Style.Panel;
}
