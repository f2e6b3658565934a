using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using GameEngine;
using Workbench.Match;

namespace Workbench.Bench.Battle;

/// <summary>
/// How long a click waits for the first sound and tracer of its shot, in game time at 60 frames a second. It counts up to the end of the
/// frame that shows them.
/// </summary>
sealed class FirstShotBench : Benchmark
{
    const double LongestWait = 1, FrameSeconds = 1 / 60.0;

    /// <summary>Clicks at different moments of the server's steps.</summary>
    const int Clicks = 5;

    static RenderPlayer Avatar => RenderWorld.GetRenderPlayer(HiveMemory.LocalIdentity)!;

    public override void Measure(BenchReport report)
    {
        using var match = new HostedMatch { FrameSeconds = FrameSeconds };
        match.Open(SampleHive.Create());
        match.RunToStart();
        Scenes.FindComponent<NpcRenderPlayerManager>()!.Stop();
        var mouse = new ScriptedPointers();
        Pointers.Device = mouse;
        mouse.Hover(new Vector2(Screen.Width * 0.4f, Screen.Height * 0.7f));
        foreach (var type in new[] { ItemDef.TypePistol, ItemDef.TypeSmg, ItemDef.TypeAssault, ItemDef.TypeShotgun })
        {
            match.Give(SampleMatches.Definitions.Settings.Items.First(item => item.Type == type && item.Level == 1).Id);
            match.RunUntil(() => Avatar.CurrentGun?.ItemDef?.Type == type);
            var longest = Enumerable.Range(0, Clicks).Max(Click);
            report.Value($"from a click to the first sound of a shot, {type}", longest, "0.000 's'", max: 0.1);
        }

        double Click(int phase)
        {
            match.Run(2 + phase * FrameSeconds);
            var clickedAt = Clock.Seconds;
            mouse.Press(MouseButton.Left);
            match.RunUntil(() => Avatar.MainAudioSource.IsPlaying, LongestWait);
            mouse.Release(MouseButton.Left);
            return Clock.Seconds - clickedAt;
        }
    }
}
