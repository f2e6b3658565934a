namespace Game.Ui;

/// <summary>The view of one row of a recycling list.</summary>
public interface IScrollCell<in TData> where TData : class
{
    Element ViewRect { get; }

    void UpdateValue(TData? data);
}
