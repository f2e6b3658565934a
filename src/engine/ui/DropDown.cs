using System.Reactive.Subjects;

namespace GameEngine;

/// <summary>A drop-down list. It shows the selected option and opens the list above all other elements.</summary>
public class DropDown(string name = "") : Button(name)
{
    const int AboveAll = 1000;
    const float Distance = 10;

    readonly Subject<int> changed = new();
    IReadOnlyList<string> options = [];
    int selected = -1;
    Element? list;

    /// <summary>Called only when the selected option has changed.</summary>
    public IObservable<int> Changed => changed;

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = value;
            Close();
            if (selected >= options.Count || selected < 0 && options.Count > 0) Selected = options.Count > 0 ? 0 : -1;
            ShowValue();
        }
    }

    /// <summary>The index of the selected option, or -1 when there are none.</summary>
    public int Selected
    {
        get => selected;
        set
        {
            value = Math.Clamp(value, options.Count > 0 ? 0 : -1, options.Count - 1);
            if (selected == value) return;
            selected = value;
            ShowValue();
            changed.OnNext(value);
        }
    }

    /// <summary>Setting a text that is not an option has no effect.</summary>
    public string SelectedText
    {
        get => selected >= 0 ? options[selected] : "";
        set
        {
            for (var i = 0; i < options.Count; i++)
                if (options[i] == value) Selected = i;
        }
    }

    public bool IsOpen => list.Exists();

    /// <summary>The number of options visible at once. Longer lists scroll.</summary>
    public int MostShown { get; set; } = 6;

    public void Open()
    {
        if (IsOpen || options.Count == 0) return;
        var rows = new Column("Options") { StretchAcross = true, FitHeight = true };
        for (var i = 0; i < options.Count; i++)
        {
            var index = i;
            var option = MakeOption(options[i], i == selected);
            option.OnClick += () =>
            {
                Close();
                Selected = index;
            };
            rows.Children.Add(option);
        }
        var rowHeight = ((Element)rows.Children[0]).Height;
        // Takes the touches outside the list, which close it.
        list = new Element("List") { Anchor = Anchor.Fill, Lift = AboveAll, HasOwnLayer = true, TakesEveryPress = true };
        list.Children.Add(new Element("Cover") { Size = Interface.ScreenSize / Interface.PixelsPerUnit * 2, OnClick = Close });
        var frame = MakeFrame();
        var height = rowHeight * Math.Min(options.Count, MostShown) + 2 * FramePadding;
        // Opens upwards when there is more room above than below.
        var below = ToScreen(Corner).Y / Interface.PixelsPerUnit - 2 * Distance;
        var above = (Interface.ScreenSize.Y - ToScreen(Corner + Size).Y) / Interface.PixelsPerUnit - 2 * Distance;
        var isUp = below < height && above > below;
        frame.Anchor = isUp ? Anchor.TopEdge with { Pivot = new(0.5f, 0) } : Anchor.BottomEdge with { Pivot = new(0.5f, 1) };
        frame.Y = isUp ? Distance : -Distance;
        frame.Height = Math.Min(height, Math.Max(rowHeight, isUp ? above : below));
        var view = new ScrollView("View") { Anchor = Anchor.Fill, Margin = FramePadding, Content = rows };
        frame.Children.Add(view);
        list.Children.Add(frame);
        list.Add(new ClosesOnEscape(this));
        Children.Add(list);
        list.LayOutNow();
        view.ContentPosition = new(0, rowHeight * (selected - MostShown / 2));
    }

    public void Close()
    {
        list?.Destroy();
        list = null;
    }

    protected override void OnClicked(Touch touch) => Open();

    protected override void ActivityChanged()
    {
        base.ActivityChanged();
        if (!ActiveInTree) Close();
    }

    /// <summary>Displays the selected option; by default in the first label.</summary>
    protected virtual void ShowValue()
    {
        if (Label != null) Label.Text = SelectedText;
    }

    protected virtual float FramePadding => 0;

    protected virtual Element MakeFrame() => new Plate("Frame");

    protected virtual Button MakeOption(string text, bool isSelected) => new()
    {
        Height = 48, Children = { new Label { Anchor = Anchor.Fill, Text = text, Color = Color.Black } },
    };

    // Handled here, so that the key does not also close the page.
    [UpdateOrder(-1000)]
    sealed class ClosesOnEscape(DropDown owner) : Component
    {
        protected override void Update()
        {
            if (Keyboard.Use(KeyCode.Escape)) owner.Close();
        }
    }
}
