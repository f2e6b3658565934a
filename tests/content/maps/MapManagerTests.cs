/*
 * Tests how MapManager streams the chunks of a map around the player, with a small invented map
 * whose archives do nothing or throw. Open builds the map and its manager, Stream supplies the two
 * things loading waits for, and Loaded shows the outcome as a list of scene names. Time passes
 * only through GameLoop, so the durations between the assertions are part of what is tested.
 */
using System.Numerics;
using Game.Battle.Render;
using GameEngine;

namespace Tests.Content;

public sealed class MapManagerTests : EngineTest
{
    readonly SceneObject player = new("Player");

    public MapManagerTests() => Scene.Add(player);

    /// <summary>
    /// Skips the first scene, which is there before any chunk. The names stand in the order of
    /// loading, so comparing this string checks the order too.
    /// </summary>
    static string Loaded => string.Join(",", Scenes.All.Skip(1).Select(scene => scene.Name));

    /// <summary>Chunks lie on the x axis and load within 10. One that is named "Broken" cannot be unpacked.</summary>
    MapManager Open(params (string Name, float X)[] chunks)
    {
        var map = new Map
        {
            Name = "Isle", Id = "isle", Size = 50, NextChunksSqrDistance = 100,
            Chunks = [.. chunks.Select(chunk => new MapChunk(chunk.Name, new(chunk.X, 0)))],
        };
        // The exception is thrown when the archive is opened, not while this dictionary is built,
        // so the failure happens inside the manager.
        var archives = chunks.ToDictionary(
            chunk => MapManager.ArchiveName(map.Name, chunk.Name),
            chunk => (ChunkArchive)(() => chunk.Name == "Broken" ? throw new InvalidDataException() : _ => { }));
        return Scene.Add(new SceneObject("Map")).Add(new MapManager(map, archives));
    }

    void Stream()
    {
        MapManager.Prepare();
        MapManager.AddPlayer(player);
    }

    [Fact]
    public void Chunks_come_one_at_a_time_nearest_first_and_stay()
    {
        // Listed out of order on purpose. Far lies exactly at the limit, 10 * 10 = 100, and must
        // stay out; East and West are equally near and keep the order of the list.
        Open(("Far", 10), ("East", 5), ("West", -5), ("Near", 1));
        MapManager.AddPlayer(player);
        GameLoop.Run(2);
        Assert.Equal("", Loaded); // the archives are not open yet

        MapManager.Prepare();
        GameLoop.Run(1);
        Assert.Equal("Near", Loaded);
        GameLoop.Run(5);
        Assert.Equal("Near,East,West", Loaded);

        // Now Far is 9 away and comes in, while the other three are 14 or more away and must
        // remain.
        player.Position = new Vector3(19, 0, 0);
        GameLoop.Run(1);
        Assert.Equal("Near,East,West,Far", Loaded);
    }

    [Fact]
    public void Leaving_stops_the_streaming_and_unloads_every_chunk()
    {
        Open(("A", 1), ("B", 2), ("C", 3));
        // Stepping until B appears stops at the start of the pause that follows a load, with C
        // still to come.
        Stream();
        while (Loaded != "A,B") GameLoop.Step();

        var leaving = MapManager.UnloadAll();
        GameLoop.Run(0.4);
        Assert.Equal("A,B", Loaded); // the pause after the last load is not over
        GameLoop.Run(3);
        Assert.Equal(("", true), (Loaded, leaving.IsCompletedSuccessfully));
    }

    [Fact]
    public void A_chunk_that_fails_is_skipped_and_does_not_hold_up_leaving()
    {
        // The broken chunk is the nearer one and is tried first, so Whole can only appear if the
        // failure does not end the streaming.
        Open(("Broken", 1), ("Whole", 2));
        Stream();
        GameLoop.Run(4);
        Assert.Equal("Whole", Loaded);

        var leaving = MapManager.UnloadAll();
        // After four seconds nothing is loading and no pause is running, so 0.2 is enough, unlike
        // when leaving in the middle of the streaming.
        GameLoop.Run(0.2);
        Assert.True(leaving.IsCompletedSuccessfully);
    }

    [Fact]
    public void Loading_loses_its_priority_after_eight_seconds_and_gets_it_back_when_the_map_goes()
    {
        var manager = Open(("A", 1));
        Assert.True(Open().IsGone); // a second one gives way
        Stream();
        Assert.Equal(["maps/isle/chunks/a"], MapManager.GetArchiveNames("isle/"));
        // The two runs stop on either side of eight seconds, at 7.9 and 8.1.
        GameLoop.Run(7.9);
        Assert.Equal(LoadingPriority.BelowNormal, Scenes.LoadingPriority);
        GameLoop.Run(0.2);
        Assert.Equal(LoadingPriority.Low, Scenes.LoadingPriority);

        manager.Destroy();
        Assert.Equal(LoadingPriority.BelowNormal, Scenes.LoadingPriority);
    }

    [Fact]
    public void Without_a_map_everything_is_harmless()
    {
        // Even preparing and adding a player must not throw here, and leaving must give a task
        // that is already complete, or whoever awaits it would hang.
        Stream();
        MapManager.RemovePlayer();
        Assert.Equal((0, 0, false, true),
            (MapManager.MapSize, MapManager.ChunksGenerationTime, MapManager.GenerateOnStart, MapManager.UnloadAll().IsCompleted));
    }
}
