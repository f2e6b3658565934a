namespace Game.Ui;

/// <summary>One of the two views that a menu can begin with. There is no way back from it.</summary>
public class FirstMenuViewNavigationBehaviour : UiNavogationItemsBehaviour;
