/*
 * Checks how a drawing quality is chosen from the device's abilities and how a player's own choice
 * survives another start. StartGame can be called repeatedly in one test to play a later run; the
 * other tests ask a bare behaviour that is in no scene.
 */
using Game.Util;
using GameEngine;

namespace Tests.Util;

public class GraphicsSettingsTests : EngineTest
{
    GraphicsSettingsBehaviour StartGame()
    {
        var o = new SceneObject("Settings");
        o.Add<GraphicsSettingsBehaviour>();
        o.Add<GameSettingsBehaviour>();
        Scene.Add(o);
        // The behaviours get a step to start before the static Graphics is read.
        GameLoop.Step();
        return GameSettingsBehaviour.Graphics!;
    }

    [Fact]
    public void The_first_run_chooses_and_later_ones_keep_the_players_choice()
    {
        var graphics = StartGame();
        Assert.True(Display.StaysAwake);
        Assert.Equal(GraphicsQualityType.Normal, graphics.Current);
        graphics.Current = GraphicsQualityType.Improved;
        Assert.Equal(RenderSettings.Full, Display.Rendering);

        // Puts the wrong rendering in place, so that the second start has to restore the right one
        // from the saved choice.
        Display.Rendering = GraphicsSettingsBehaviour.GetRenderPipelineAsset(GraphicsQualityType.Fast)!;
        Assert.Equal(GraphicsQualityType.Improved, StartGame().Current);
        Assert.Equal(RenderSettings.Full, Display.Rendering);
    }

    [Theory]
    [InlineData(2048, 8, 2300, GraphicsQualityType.Improved), InlineData(2048, 8, 2200, GraphicsQualityType.Normal),
     InlineData(512, 6, 2000, GraphicsQualityType.Normal), InlineData(2048, 4, 3000, GraphicsQualityType.Fast)]
    public void Phones_get_what_they_can_draw(int memory, int processors, int frequency, GraphicsQualityType expected)
    {
        Device.Platform = DevicePlatform.Android;
        (Device.GraphicsMemory, Device.ProcessorCount, Device.ProcessorFrequency) = (memory, processors, frequency);
        Assert.Equal(expected, new GraphicsSettingsBehaviour().GetDefaultGraphicsQuality());
    }

    [Fact]
    public void An_unknown_level_counts_as_the_lightest()
    {
        Display.QualityLevels = ["Ultra"];
        Assert.Equal(GraphicsQualityType.Fast, new GraphicsSettingsBehaviour().Current);
        // An index beyond the list of levels is treated like an unknown name.
        Display.QualityLevel = 9;
        Assert.Equal(GraphicsQualityType.Fast, new GraphicsSettingsBehaviour().Current);
    }
}
