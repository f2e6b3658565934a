namespace Game.Ui;

/// <summary>One of the two views that the menu can start with. It has no back button.</summary>
public class FirstMenuViewNavigationBehaviour : UiNavogationItemsBehaviour;
