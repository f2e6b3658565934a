/*
 * Sends a request without awaiting it and checks that HttpTransport.WaitForPending alone, with no
 * game frames run, brings it to status 200.
 */
using Game.Backend;
using GameEngine;

namespace Tests.LocalBackend;

public class LastRequestTests : BackendFixture
{
    [Fact]
    public void A_request_sent_while_the_window_closes_can_be_awaited_without_frames()
    {
        var request = new WebRequest("GET", Server.Address + "auth/anonymous?deviceId=0123456789ab");
        new HttpTransport().Send(request).Forget();

        HttpTransport.WaitForPending(TimeSpan.FromSeconds(30));

        Assert.Equal(200, request.Status);
    }
}
