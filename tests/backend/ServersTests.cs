/*
 * Checks how Servers turns the stored choices into server types and addresses, and which addresses
 * SetAddress accepts. Choices are put into Preferences before Initialize, which reads them and may
 * write them back.
 */
using Game.Backend;
using GameEngine;

namespace Tests.Backend;

public class ServersTests : EngineTest
{
    /// <summary>
    /// Names match in any case and are stored in their proper spelling. An unknown name or a number
    /// such as "1" falls back to the default. In the last row the missing realtime choice is not
    /// written back.
    /// </summary>
    [Theory]
    [InlineData("", "", Servers.Meta.Production, Servers.Realtime.Automatic, "Production", "Automatic")]
    [InlineData("development", "EMBEDDED", Servers.Meta.Development, Servers.Realtime.Embedded, "Development", "Embedded")]
    [InlineData("garbage", "1", Servers.Meta.Production, Servers.Realtime.Automatic, "Production", "Automatic")]
    [InlineData("Development", "", Servers.Meta.Development, Servers.Realtime.Automatic, "Development", "")]
    public void The_choice_comes_back(string meta, string realtime, Servers.Meta metaType,
        Servers.Realtime realtimeType, string storedMeta, string storedRealtime)
    {
        // An empty text in the data means that the key is never set.
        if (meta != "") Preferences.SetText(Servers.MetaKey, meta);
        if (realtime != "") Preferences.SetText(Servers.RealtimeKey, realtime);
        Servers.Instance.Initialize();
        Assert.Equal((metaType, realtimeType), (Servers.Instance.MetaType, Servers.Instance.RealtimeType));
        Assert.Equal(realtimeType == Servers.Realtime.Embedded ? "localhost" : "", Servers.Instance.RealtimeEndpoint);
        Assert.EndsWith("/api/v1/", Servers.Instance.MetaEndpoint);
        Assert.Equal((storedMeta, storedRealtime), (Preferences.GetText(Servers.MetaKey), Preferences.GetText(Servers.RealtimeKey)));
    }

    [Fact]
    public void Tokens_leave_this_machine_encrypted_only()
    {
        Servers.SetAddress(Servers.Meta.Production, "http://127.0.0.1:5000/api/v1");
        // Plain http is accepted for the loopback address only. The refused call leaves the first
        // address in place, which then gains its closing slash.
        Assert.Throws<ArgumentException>(() => Servers.SetAddress(Servers.Meta.Production, "http://game.example/api/v1/"));
        Servers.Instance.Initialize();
        Assert.Equal("http://127.0.0.1:5000/api/v1/", Servers.Instance.MetaEndpoint);
    }
}
