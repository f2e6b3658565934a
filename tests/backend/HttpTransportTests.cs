/*
 * Sends requests through HttpTransport to a WebServer that each test starts for itself, so bytes
 * cross a real connection. The transport reports by filling in the WebRequest it was given. Send
 * runs it to the end through Finish and hands the same object back for its Status, IsNetworkError,
 * Outcome and reply to be compared. The last test goes a level higher: it points Servers at the
 * local server and asks through Executor, checking what a caller gets as result or exception.
 */
using Game.Backend;

namespace Tests.Backend;

/// <summary>The real way out, to a real server on this machine.</summary>
public class HttpTransportTests : EngineTest
{
    static WebRequest Send(WebRequest request, HttpTransport? transport = null)
    {
        Finish((transport ?? new()).Send(request));
        return request;
    }

    [Fact]
    public void A_request_arrives_as_it_was_written()
    {
        // The ë takes two bytes in UTF-8, here and in the body sent, so a wrong encoding or a
        // length counted in characters would show.
        using var server = new WebServer(_ => WebServer.Reply("200 OK", "Zoë"));
        var request = new WebRequest("PUT", server.Root + "/player//config/?a=1")
        {
            Body = "{\"name\":\"Zoë\"}"u8.ToArray(), ContentType = "application/json",
        };
        request.Headers.Add(("Authorization", "Bearer "));
        // An If-Match value is normally a quoted entity tag; this one has no quotes and holds a
        // space, yet must arrive unchanged.
        request.Headers.Add(("if-match", "ab/12 =="));
        Send(request);

        var lines = server.Requests.Single().Split("\r\n");
        Assert.Equal("PUT /api/v1//player//config/?a=1 HTTP/1.1", lines[0]);
        // The token is empty, so the line may or may not keep its last space; trimming accepts
        // both.
        Assert.Contains("Authorization: Bearer", lines.Select(l => l.TrimEnd()));
        Assert.Contains("if-match: ab/12 ==", lines, StringComparer.OrdinalIgnoreCase);
        Assert.Contains("Content-Type: application/json", lines);
        Assert.Equal("{\"name\":\"Zoë\"}", lines[^1]);
        Assert.Equal((200, false, "HTTP/1.1 200 OK", "Zoë", 1f),
            (request.Status, request.IsNetworkError, request.Outcome, request.ReplyText, request.Progress));
    }

    [Fact]
    public void A_failure_tells_its_status_line()
    {
        // The phrase after the code is the server's own and must survive in Outcome; a 4xx answer
        // is no network error.
        using var server = new WebServer(_ => WebServer.Reply("400 AuthFail", "<html>"));
        var request = Send(new("GET", server.Root));
        Assert.Equal((400, false, "HTTP/1.1 400 AuthFail", "<html>"),
            (request.Status, request.IsNetworkError, request.Outcome, request.ReplyText));
    }

    [Fact]
    public void A_redirection_is_not_followed()
    {
        using var server = new WebServer(_ => WebServer.Reply("302 Found", headers: "Location: /elsewhere\r\n"));
        Assert.Equal(302, Send(new("GET", server.Root)).Status);
        Assert.Single(server.Requests);
    }

    [Fact]
    public void A_lost_connection_is_an_error_of_the_network()
    {
        using var server = new WebServer(_ => null);
        var request = Send(new("GET", server.Root));
        Assert.Equal((0, true), (request.Status, request.IsNetworkError));
        Assert.NotEmpty(request.Outcome);
    }

    [Fact]
    public void A_reply_that_breaks_off_is_an_error_of_the_network()
    {
        // The status line is good but only 4 of the promised 100 bytes come, so the failure has to
        // be noticed while the body is read.
        using var server = new WebServer(_ => "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf");
        Assert.True(Send(new("GET", server.Root)).IsNetworkError);
    }

    [Fact]
    public void A_proxy_is_not_asked_for_this_machine()
    {
        // DefaultProxy holds for the whole process, so it is put back in the finally block even
        // when an assertion fails.
        var usual = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new System.Net.WebProxy("http://127.0.0.1:9");
        try
        {
            using var server = new WebServer(_ => WebServer.Reply("200 OK"));
            Assert.Equal(200, Send(new("GET", server.Root)).Status);
            // Proves that the proxy is in use for other hosts: the error names its port 9. Without
            // this, ignoring proxies altogether would pass too.
            Assert.Contains(":9)", Send(new("GET", "http://elsewhere.example/")).Outcome);
        }
        finally { HttpClient.DefaultProxy = usual; }
    }

    [Fact]
    public void Nobody_waits_for_ever()
    {
        using var silent = new ManualResetEventSlim();
        using var deaf = new WebServer(_ => { silent.Wait(5000); return null; });
        var request = Send(new("GET", deaf.Root), new(TimeSpan.FromMilliseconds(50)));
        // Lets the handler return before the server is disposed; the event is declared first and
        // so is disposed last.
        silent.Set();
        Assert.Equal((0, true, "Request timeout"), (request.Status, request.IsNetworkError, request.Outcome));
    }

    [Theory]
    [InlineData("200 OK", "{\"nickname\":\"Ann\"}", "Ann")]
    [InlineData("201 Created", "{\"nickname\":\"Ann\"}", "Ann")]
    [InlineData("202 Accepted", "{}", "")]
    [InlineData("304 Not Modified", "", "nothing")]
    [InlineData("203 Non-Authoritative Information", "{}", "203 HTTP/1.1 203 Non-Authoritative Information")]
    [InlineData("204 No Content", "", "204 HTTP/1.1 204 No Content")]
    [InlineData("401 Unauthorized", "{\"name\":\"JsonWebTokenError\"}", "401 HTTP/1.1 401 Unauthorized JsonWebTokenError")]
    [InlineData("404 Not Found", "<html>", "404 HTTP/1.1 404 Not Found")]
    public void What_a_server_says_reaches_who_asked(string status, string body, string expected)
    {
        using var server = new WebServer(_ => WebServer.Reply(status, body));
        Servers.SetAddress(Servers.Meta.Production, server.Root);
        Servers.Instance.Initialize();
        var asking = Executor.ExecuteAsync<NameWrapper>(new GetPlayerRequest());
        RealTime.Until(() => asking.IsCompleted);
        // A result is read only when there is no HttpException, since Result of a failed task
        // throws. TrimEnd drops the space left when the error body gives no name, as with
        // "<html>".
        var said = asking.Exception?.InnerException is HttpException e ? $"{e.Code} {e.Message} {e.GetErrorMessage()?.Name}".TrimEnd()
            : asking.Result == null ? "nothing" : asking.Result.Nickname ?? "";
        Assert.Equal(expected, said);
        Assert.StartsWith("GET /api/v1//player/ HTTP/1.1", server.Requests.Single());
    }
}
