namespace Game.Ui;

/// <summary>A popup's display options.</summary>
[Flags]
public enum PopupTypes
{
    None = 0,

    /// <summary>It was given no buttons.</summary>
    WithOutButtons = 1,
    WithSpiner = 2,

    /// <summary>The buttons do not react.</summary>
    DisableButtons = 4,
}
