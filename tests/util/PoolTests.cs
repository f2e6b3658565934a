/*
 * Checks two ways of reusing objects: ObjectBuffer, which holds a limited number of copies and
 * hands out one in use when the limit is reached, and SafeTemplatePool, which rents components and
 * takes them back. The tests follow single instances by identity through creation, release and
 * reuse, and also destroy objects behind the back of their buffer or pool.
 */
using Game.Util;
using GameEngine;

namespace Tests.Util;

public class PoolTests : EngineTest
{
    static Template<SceneObject> Card => new(() => new SceneObject()) { Name = "Card" };

    SceneObject Screen() => Scene.Add(new SceneObject("Screen"));

    [Fact]
    public void A_full_buffer_takes_the_oldest_copy_over()
    {
        var screen = Screen();
        var buffer = new ObjectBuffer<SceneObject>(Card, 2);
        var (a, b) = (buffer.Instantiate(screen)!, buffer.Instantiate(screen)!);
        Assert.Equal($"kq-buffer-{buffer.Id}-object-2", b.Name);
        Assert.EndsWith("-Card", buffer.Id);
        buffer.Destroy(a);
        Assert.False(a.Active);
        // The released copy is reused, moved and activated. With null for the parent it stays on
        // the screen it was on.
        Assert.Same(a, buffer.Instantiate(new(1, 2, 3), a.Rotation, null));
        Assert.Equal((true, new(1, 2, 3), screen), (a.Active, a.Position, a.Parent));
        // Both copies are in use and the limit is 2, so b, handed out longest ago, is taken over
        // while still active. Four requests have made just two objects.
        Assert.Same(b, buffer.Instantiate(screen));
        Assert.Equal(2, buffer.InstantiateCount);
    }

    [Fact]
    public void Filled_copies_wait_inactive()
    {
        var screen = Screen();
        var buffer = new ObjectBuffer<SceneObject>(Card, 3);
        buffer.Fill(screen);
        Assert.Equal(3, screen.Children.Count);
        // Copies made in advance look like released ones: inactive and with the mark in their
        // name.
        Assert.All(screen.Children, copy => Assert.True(!copy.Active && copy.Name.Contains("-destroyed-")));
        Assert.Same(screen.Children[0], buffer.Instantiate(screen));
        // An object that the buffer didn't make is accepted without an exception.
        buffer.Destroy(new SceneObject("stranger"));
        buffer.Clear();
        Assert.Empty(screen.Children);
    }

    [Fact]
    public void A_buffer_outlives_the_screen_its_copies_lay_on()
    {
        var old = Screen();
        var buffer = new ObjectBuffer<SceneObject>(Card, 1);
        buffer.Instantiate(old);
        // Takes the buffer's one copy with it. The buffer has to notice that and make a new one
        // instead of handing out a destroyed object.
        old.Destroy();
        Assert.True(buffer.Instantiate(Screen()).Exists());
    }

    [Fact]
    public void A_late_release_ends_with_its_owner()
    {
        var (screen, owner) = (Screen(), Screen().Add<SafeArea>());
        var buffer = new ObjectBuffer<SceneObject>(Card, 2);
        var (a, b) = (buffer.Instantiate(screen)!, buffer.Instantiate(screen)!);
        buffer.Destroy(owner, a, 1);
        GameLoop.Run(1.1);
        Assert.False(a.Active);
        // The release is due in one second, but the owner is destroyed first. That cancels it, and
        // b stays active.
        buffer.Destroy(owner, b, 1);
        owner.Destroy();
        GameLoop.Run(1.1);
        Assert.True(b.Active);
    }

    [Fact]
    public void A_pool_forgives_destroyed_instances()
    {
        var screen = Screen();
        var pool = new SafeTemplatePool<SafeArea>(new(() => { var o = new SceneObject(); o.Add<SafeArea>(); return o; }), screen);
        var (a, b) = (pool.Rent(), pool.Rent());
        pool.ReturnSafe(a);
        Assert.False(a.Object.Active);
        b.Object.Destroy();
        // Neither a destroyed instance nor null enters the pool, so a is the one idle instance.
        pool.ReturnSafe(b);
        pool.ReturnSafe(null);
        Assert.Equal(1, pool.IdleCount);
        Assert.Same(a, pool.Rent());
        Assert.True(a.Object.Active);
        pool.ReturnSafe(a);
        // Destroyed while idle in the pool, so Rent has to pass over it and create another.
        a.Object.Destroy();
        var late = pool.Rent();
        Assert.NotSame(a, late);
        pool.Dispose();
        pool.ReturnSafe(late); // nobody would ever use or see it again
        Assert.False(late.Exists());
    }
}
