namespace Workbench.Gallery;

public sealed class HomePage : MenuPage
{
    public override string About => "the menu as it starts; every screen can be reached from here";
}

public sealed class ClassicPage : MenuPage
{
    public override string About => "the classic first view, in place of the hub town";

    public override double SecondsBeforeScreenshot => 3.5;

    protected override void BeforeMenu() => Sandbox.SetRemote("ab_newMenuEnabled", "false");
}
