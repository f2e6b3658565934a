/*
 * Exercises the helpers that sit between the game and the engine: labels that count, layouts,
 * error texts, platform requests, controls, object trees and files. Each test builds what it
 * needs, moves game time on with GameLoop and then reads the result. Several of them set static
 * state such as Device, Servers or AdvertisingId.Request, and the order of those assignments
 * decides what the following lines see.
 */
using System.Numerics;
using System.Text;
using Game.Backend;
using Game.Storage;
using Game.Shell;
using Game.Ui;
using Game.Util;
using GameEngine;

namespace Tests.Util;

public class EngineHelperTests : EngineTest
{
    [Fact]
    public void A_label_counts_in_steps()
    {
        var label = Scene.Add(new Label { Text = "?" });
        var texts = new List<string>();
        // The target comes first and the start second. The format function records each number on
        // its way to the label, so texts holds the whole course of the count.
        DynamicRecounting.Recounting(label, 10, 0, TimeSpan.FromSeconds(0.5), n => { texts.Add($"{n}"); return $"{n}"; }).Forget();
        GameLoop.Run(0.3);
        // After 0.3 of 0.5 seconds about 6 of the 10 steps are due; the tolerance of 1 allows for
        // where the frames fall.
        Assert.Equal(6, texts.Count, 1.0);
        GameLoop.Run(1);
        Assert.Equal(Enumerable.Range(1, 10).Select(n => $"{n}"), texts);
        Assert.Equal("10", label.Text);

        // Counts down from 1,234,567 to 0. Nothing is asserted: the label is destroyed in
        // mid-count, and running on must not throw.
        DynamicRecounting.Recounting(label, 0, 1_234_567).Forget();
        GameLoop.Run(0.5);
        label.Destroy();
        GameLoop.Run(1);
    }

    [Fact]
    public void Counting_steps_evenly_without_rounding_errors()
    {
        var shown = new List<int>();
        DynamicRecounting.Recounting(Scene.Add(new Label()), 130, format: n => { shown.Add(n); return ""; }).Forget();
        GameLoop.Run(2);
        // Twenty steps of 6.5 lead to 130. Each value is rounded from its own product, giving 6,
        // 13, 20, 26; adding up steps already rounded to 6 would end at 120.
        Assert.Equal(Enumerable.Range(1, 20).Select(step => RichNumber.ToInt(step * 6.5)), shown);
    }

    [Fact]
    public void A_grid_whose_width_comes_from_a_layout_gets_its_cells_from_that_width()
    {
        // The grid has no width of its own and gets 460 from the column. Four cells with three
        // gaps of 20 leave (460 - 60) / 4 = 100 for each, and the 10 to 20 shape of the cell makes
        // the height 200.
        var grid = new Grid { Cell = new(10, 20), Gap = new(20), Size = default };
        grid.Add<RichGridLayout>();
        Scene.Add(new Canvas { Children = { new Column { Size = new(460, 900), StretchAcross = true, Children = { grid } } } });
        GameLoop.Step();
        Assert.Equal(new Vector2(100, 200), grid.Cell);
    }

    [Fact]
    public void Counting_can_be_heard()
    {
        var clip = new SoundClip(new SoundRecipe(1));
        var scene = Scene.Add(new SceneObject("Sounds"));
        // This manager gets a table of its own with a single entry, whose 0.5 is the default
        // volume expected below.
        scene.Add(new SoundsManagerBehaviour(SceneType.Hive, [new(Sound.Count, clip, 0.5f)], scene));
        Assert.Null(SoundsManagerBehaviour.PlaySound(SceneType.Menu, Sound.Count));
        Assert.Equal(0.5f, SoundsManagerBehaviour.PlaySound(SceneType.Hive, Sound.Count, useDefaultVolume: true)!.Volume);
        PrefsStorage.Instance.SoundsEnabled = false;
        Assert.Equal(0, SoundsManagerBehaviour.PlaySound(SceneType.Hive, Sound.Count, useDefaultVolume: true)!.Volume);
    }

    [Theory]
    [InlineData(503, "SERVER IS UNAVAILABLE (abc)", "Buy\nServer is unavailable, try again later")]
    [InlineData(404, "SERVER ERROR (abc)", "Buy\nServer error occurred, try again later")]
    [InlineData(302, "AN UNEXPECTED ERROR OCCURRED (abc)", "Buy\nAn unexpected error occurred in the app, try again later")]
    public void Failures_of_the_backend_are_explained(int code, string title, string text)
    {
        Device.IsOnline = true;
        // The failure's id is read from the JSON in the header text and put in brackets behind the
        // title.
        var error = new HttpException("") { Code = code, HeaderText = """{"failureId":"abc"}""" };
        Assert.Equal((title, text), error.GetTextForPopup("Buy"));

        // A header that is no JSON must not break the message; the title just loses its id.
        var page = new HttpException("") { Code = code, HeaderText = "<html>" };
        Assert.Equal(title.Replace(" (abc)", ""), page.GetTextForPopup("Buy").Title);
        // Being offline outranks the status code. Once the server's address is on this very
        // machine, the code is explained again although the device is still offline.
        Device.IsOnline = false;
        Assert.Equal("CONNECTION IS LOST", error.GetTextForPopup("Buy").Title);
        Servers.SetAddress(Servers.Meta.Production, "http://127.0.0.1:1/");
        Servers.Instance.Initialize();
        Assert.Equal(title, error.GetTextForPopup("Buy").Title);
        Assert.Equal("An unexpected error occurred in the app, try again later",
            new InvalidOperationException().GetTextForPopup("Buy").Text);
    }

    [Fact]
    public async Task The_advertising_number_is_waited_for_only_so_long()
    {
        Assert.Null(await RichPlatform.FetchAdIdAsync());
        AdvertisingId.Request = () => Task.FromResult(new AdvertisingIdResult("id", true, null));
        Assert.Equal("id", await RichPlatform.FetchAdIdAsync());
        // A request that never completes. The wait is given up between 3.9 and 4.1 seconds of game
        // time, so a silent platform can't hold the caller for ever.
        AdvertisingId.Request = () => new TaskCompletionSource<AdvertisingIdResult>().Task;
        var asked = RichPlatform.FetchAdIdAsync();
        GameLoop.Run(3.9);
        Assert.False(asked.IsCompleted);
        GameLoop.Run(0.2);
        Assert.Equal("", await asked);
    }

    [Fact]
    public void Controls_are_filled()
    {
        var list = new DropDown { Options = ["a", "b", "b"] };
        // Three options have the indexes 0 to 2, so 3 is out of range and the first option stays
        // selected.
        list.SetValue(3);
        Assert.Equal("a", list.GetSelected());
        // Of two equal options the first is taken. A text that isn't among them leaves the
        // selection as it was.
        list.SetValue("b");
        Assert.Equal(1, list.Selected);
        list.SetValue("c");
        Assert.Equal(1, list.Selected);

        SceneObject icon;
        var toggle = new Toggle { IsOn = true, Children = { new Label(), (icon = new Element("LockIcon") { Active = false }) } };
        toggle.SetText("text");
        Assert.Equal("text", toggle.Label!.Text);
        // Unlocking leaves the switch as it is, while locking also turns it off and shows the
        // icon.
        toggle.IsLock(false);
        Assert.True(toggle.IsOn && !icon.Active);
        toggle.IsLock(true);
        Assert.True(!toggle.IsOn && icon.Active);
        Assert.Equal(Color.Clear, RichPlatform.TryParseColor("no colour"));
    }

    [Fact]
    public void Layouts_keep_their_shape()
    {
        Element child, own;
        // Four cells and three gaps of 10 fill 430: (430 - 30) / 4 = 100. The height doubles along
        // with the width, from 100 to 200.
        var grid = new Grid { Size = new(430, 100), Gap = new(10, 5), Cell = new(50, 100) };
        grid.Add<RichGridLayout>();
        own = new Element { Children = { (child = new Element { Size = new(70, 30) }) } };
        own.Add(new UiParentSize(child));
        var layout = new Element("front");
        layout.Add(new LayoutBehaviour { IsChilds = true });
        var sometimes = new Element { Active = false };
        layout.Children.Add(sometimes);
        var root = Scene.Add(new Element { Size = new(1920, 1080), Children = { layout, grid, own } });
        GameLoop.Step();
        Assert.Equal(new Vector2(100, 200), grid.Cell);
        Assert.Equal(new Vector2(70, 30), own.Size);
        // The layout was added first but stands last of the three. After own is moved to the end,
        // activating a child of the layout is enough to bring it back there, without another step.
        Assert.Equal(2, layout.SiblingIndex);
        own.ToLast();
        sometimes.Active = true;
        Assert.Equal(2, layout.SiblingIndex);
    }

    [Fact]
    public void Inactive_subtrees_are_removed()
    {
        // One inactive object lies directly below the root and one a level deeper, to show that
        // the removal goes down into what is kept.
        var root = Scene.Add(new SceneObject
        {
            Children =
            {
                new SceneObject("kept") { Children = { new SceneObject { Active = false } } },
                new SceneObject { Active = false },
            },
        });
        root.OptimizeUnsafe();
        Assert.Equal("kept", Assert.Single(root.GetChildren()).Name);
        Assert.Empty(root.GetFirstChild()!.Children);
        // Clear hands back the object itself. The children are gone at once, with no step of the
        // loop in between.
        Assert.Same(root, root.Clear(immediately: true));
        Assert.Empty(root.Children);
    }

    sealed class Lonely : Singleton<Lonely>;

    [Fact]
    public void A_singleton_outlives_scenes_but_not_itself()
    {
        // The first access creates the instance. Once its object is destroyed the property yields
        // null and does not create another.
        var one = Lonely.Instance!;
        Scenes.Unload(Scene);
        Assert.Same(one, Lonely.Instance);
        one.Object.DestroyNow();
        Assert.Null(Lonely.Instance);
    }

    [Fact]
    public void Folders_and_files_are_emptied()
    {
        var folder = Path.Join(DataFolder.Path, "cache");
        InputOutput.Ensure(Path.Join(folder, "below"));
        InputOutput.Reset(folder, isDirectory: true);
        // Enumerating would throw if the folder were gone, so this also proves that Reset keeps
        // the folder and removes just its contents.
        Assert.Empty(Directory.EnumerateFileSystemEntries(folder));
        InputOutput.Reset(Path.Join(folder, "nothing"), isDirectory: false);
        // The 2 is smaller than the four bytes of the stream and must not cut the result short.
        Assert.Equal("text", Encoding.UTF8.GetString(InputOutput.ToArray(new MemoryStream("text"u8.ToArray()), 2)));
    }
}
