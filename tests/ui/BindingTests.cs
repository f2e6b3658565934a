/*
 * Checks how views follow a model that announces property changes, and how awaited tasks follow
 * the life of a view. Created calls Bind with the property to watch and a selector; each
 * announcement of that property runs the selector and hands its result to UpdatedPropertyValue.
 * View records what it was given, while BrokenView throws on certain names to show that failures
 * stay contained.
 */
using Game.Backend;
using Game.Ui;
using GameEngine;

namespace Tests.Ui;

public class BindingTests : EngineTest
{
    sealed class Model : BaseNotifyPropertyChanged
    {
        public readonly int Field = 1;
        /// <summary>
        /// Announces even when the value is unchanged, which is why assigning "b" twice shows it
        /// twice.
        /// </summary>
        public string? Name { get; set { field = value; OnPropertyChanged(nameof(Name)); } }
        public int Count { get; set { field = value; OnPropertyChanged(nameof(Count)); } }
    }

    sealed class View(Model model, List<string> shown) : BasePropertyReflectorBehaviour<Model, string>
    {
        public override Model Player => model;
        public override void UpdatedPropertyValue(string value) => shown.Add(value);
        /// <summary>
        /// Watches Name alone, though the text also contains Count: a new Count appears with the
        /// next change of Name.
        /// </summary>
        protected override void Created() => Bind(m => m.Name, m => $"{m.Name} {m.Count}");
        public void BindField() => Bind(m => m.Field, m => "field");
    }

    [Fact]
    public void A_view_shows_one_property_for_as_long_as_it_lives()
    {
        var model = new Model { Name = "a" };
        var shown = new List<string>();
        var view = Scene.Add(new SceneObject("View")).Add(new View(model, shown));
        Assert.Equal(["a 0"], shown);
        model.Count = 5;
        model.Name = "b";
        model.Name = "b";
        Assert.Equal(["a 0", "b 5", "b 5"], shown);

        var error = Assert.Throws<ArgumentException>(view.BindField);
        Assert.Equal(("property", "field"), (error.ParamName, shown[^1])); // it was shown once
        Assert.StartsWith("Expression is not a property", error.Message);

        view.Object.DestroyNow();
        model.Name = "c";
        Assert.Equal(4, shown.Count);
    }

    /// <summary>
    /// Fails in two places: the selector on a null Name, and the division on an empty one, whose
    /// length is 0.
    /// </summary>
    sealed class BrokenView(Model model) : BasePropertyReflectorBehaviour<Model, int>
    {
        public int Shown;
        public override Model Player => model;
        public override void UpdatedPropertyValue(int value) => Shown = 10 / value;
        protected override void Created() => Bind(m => m.Name, m => m.Name!.Length);
    }

    [Fact]
    public void A_view_that_throws_harms_neither_the_model_nor_other_views_and_stays_bound()
    {
        var model = new Model();
        var shown = new List<string>();
        var broken = Scene.Add(new SceneObject("Broken")).Add(new BrokenView(model)); // its selector throws at once
        Scene.Add(new SceneObject("View")).Add(new View(model, shown));
        model.Name = "";
        model.Name = "ab";
        // "ab" has length 2, so Shown is 10 / 2 = 5. The healthy view was given " 0" twice and
        // then "ab 0". The two errors are the null name at binding and the division by zero.
        Assert.Equal((5, 3, 2), (broken.Shown, shown.Count, Errors.Count));
        Errors.Clear();
    }

    [Fact]
    public void An_awaited_task_ends_with_the_view_while_the_work_itself_goes_on()
    {
        var view = Scene.Add(new SceneObject("View")).Add(new View(new(), []));
        TaskCompletionSource<int> early = new(), late = new();
        var (first, second) = (early.Task.EndWith(view), late.Task.EndWith(view));
        early.SetResult(1);
        GameLoop.Step();
        view.Object.Destroy();
        late.SetResult(2);
        GameLoop.Step();
        // The source task did complete with 2, but after the view was destroyed, so the wrapped
        // task is cancelled instead.
        Assert.Equal((1, true), (first.Result, second.IsCanceled));
    }
}
