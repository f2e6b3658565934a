/*
 * Checks how Executor sends a request and turns the reply into text, a typed value or an
 * HttpException, and how it retries, reports progress, logs and caches. Web, the fake from
 * BackendTest, answers by method and path, and its Sent list shows how many requests really went
 * out. Finish waits for a task and passes on its result or its exception.
 */
using Game.Backend;
using GameEngine;
using Newtonsoft.Json;

namespace Tests.Backend;

public class ExecutorTests : BackendTest
{
    static readonly GetVersionRequest request = new("1");

    /// <summary>
    /// The key has no query: the request goes out with "?version=1" and is still found.
    /// </summary>
    const string Call = "GET /settings/check_version";

    /// <summary>
    /// Not the whole 2xx range counts: 203 and 204 fail, while 304 succeeds.
    /// </summary>
    [Theory]
    [InlineData(200, true)]
    [InlineData(201, true)]
    [InlineData(202, true)]
    [InlineData(304, true)]
    [InlineData(203, false)]
    [InlineData(204, false)]
    [InlineData(302, false)]
    [InlineData(400, false)]
    [InlineData(500, false)]
    public void Some_statuses_are_success(int status, bool isSuccess)
    {
        Web.Answer(Call, "", status);
        var task = Executor.ExecuteAsync<NameWrapper>(request);
        // An empty body with a good status gives null, not a parsing error.
        if (isSuccess) Assert.Null(Finish(task));
        else Assert.Equal(status, Assert.Throws<HttpException>(() => Finish(task)).Code);
    }

    [Fact]
    public void A_request_is_sent_without_listeners_and_answers_late_ones()
    {
        Web.Answer(Call, "true");
        var reply = Executor.Execute(request);
        Assert.Single(Web.Sent);
        string? text = null;
        reply.Subscribe(r => text = r.Text);
        reply.Subscribe(r => text += r.Text);
        // The first listener sets the text and the second appends to it, so both got the one reply
        // that had already arrived.
        Assert.Equal("truetrue", text);
        Assert.Single(Web.Sent);

        Web.Answer(Call, "", 500);
        var failed = Executor.Execute(request);
        Exception? error = null;
        failed.Subscribe(_ => { }, e => error = e);
        Assert.IsType<HttpException>(error);
    }

    [Fact]
    public void An_error_tells_what_the_backend_said_if_it_said_something()
    {
        HttpException Fail(string body)
        {
            Web.Answer(Call, body, 503);
            return Assert.Throws<HttpException>(() => Finish(Executor.ExecuteAsync(request)));
        }
        var told = Fail("""{"failureId":"abc","type":"T","message":"M","name":"N"}""").GetErrorMessage()!;
        Assert.Equal(("abc", "T", "M", "N"), (told.FailureId, told.TypeError, told.Message, told.Name));
        // A body that is not JSON gives null, so callers can ask for the message after any
        // failure.
        Assert.Null(Fail("<html>Bad gateway</html>").GetErrorMessage());
        Assert.Null(Fail("").GetErrorMessage());
        // Message holds the status line, while ToString gives the body.
        Assert.Equal("HTTP/1.1 503 Failed", Fail("x").Message);
        Assert.Equal("x", Fail("x").ToString());
        Assert.Equal("no line", new HttpException("no line").Text);
    }

    [Fact]
    public void Retries_wait_longer_and_longer_and_ask_anew()
    {
        var times = new List<double>();
        // Each attempt notes its time and fails. The waits grow by a second, 1, 2, 3 and 4, which
        // puts the attempts at 1, 3, 6 and 10.
        Web[Call] = _ => { times.Add(Math.Round(Clock.Seconds, 1)); return (500, ""); };
        var task = Executor.ExecuteRetryAsync(request, Executor.RetryCount);
        GameLoop.Run(3.5);
        // The address changes at 3.5 seconds, between the second and the third attempt; the last
        // URL proves that it is built anew each time.
        Servers.SetAddress(Servers.Meta.Development, "http://localhost:1/");
        Servers.Instance.Setup(Servers.Meta.Development);
        GameLoop.Run(8);
        Assert.Equal([1, 3, 6, 10], times);
        Assert.Equal("http://localhost:1//settings/check_version?version=1", Web.Sent[^1].Url);
        Assert.Equal(500, Assert.Throws<HttpException>(() => Finish(task)).Code);
    }

    [Fact]
    public void No_content_and_nonsense_are_not_asked_again()
    {
        Web.Answer(Call, "", 204);
        var empty = Executor.ExecuteRetryAsync(request, 3);
        Web.Answer(Call, "<html>");
        var nonsense = Executor.ExecuteRetryAsync<NameWrapper>(request, 4);
        Assert.Single(Web.Sent); // four retries begin without waiting
        Assert.ThrowsAny<JsonException>(() => Finish(nonsense));
        // The call with 3 retries has not asked yet, so its answer is put back before time passes.
        // In 12 seconds a repeat would have shown up in Sent.
        Web.Answer(Call, "", 204);
        GameLoop.Run(12);
        Assert.Equal(204, Assert.Throws<HttpException>(() => Finish(empty)).Code);
        Assert.Equal(2, Web.Sent.Count);
    }

    /// <summary>
    /// Notes values within the call; the library's Progress&lt;T&gt; would post them and they could
    /// arrive after the assertions.
    /// </summary>
    sealed class Sink : IProgress<float>
    {
        public List<float> Told { get; } = [];
        public void Report(float value) => Told.Add(value);
    }

    [Fact]
    public void Progress_is_told_four_times_a_second_until_the_end()
    {
        Web.Holds = true;
        Web.Answer(Call, "true");
        var sink = new Sink();
        Executor.Execute(request, sink);
        GameLoop.Run(0.2);
        Assert.Empty(sink.Told);
        Web.Sent[0].Progress = 0.5f;
        // 0.55 seconds have passed in all, so reports fell due at 0.25 and 0.5.
        GameLoop.Run(0.35);
        Assert.Equal([0.5f, 0.5f], sink.Told);
        Web.Release();
        GameLoop.Run(1);
        // The end itself is not reported, and the reports stop with the reply.
        Assert.Equal(2, sink.Told.Count);
    }

    [Fact]
    public void Traces_show_no_token()
    {
        using var log = new LogNotes();
        // The escaped quote and the space before the colon are the hard part: a mask that stops at
        // the first quote would leave "cret" in the log.
        Web.Answer("POST /auth/facebook", """{"token" : "se\"cret","player":{"id":"me"}}""");
        Executor.Execute(new PostFacebookRequest(new() { Token = "secret" }));
        // Proves that the reply was logged at all; without it the next check could pass on an
        // empty log.
        Assert.Contains(log, line => line.RenderMessage().Contains("me"));
        Assert.DoesNotContain(log, line => line.RenderMessage().Contains("cret"));
    }

    [Path("/kept")]
    sealed class Kept(string text) : GetHttpRequest
    {
        public override bool CacheEnabled => true;
        public override Dictionary<string, string?> QueryVariables => new() { ["q"] = text };
    }

    [Fact]
    public void A_reply_can_be_kept_on_the_device()
    {
        string Ask(string text)
        {
            var source = new TaskCompletionSource<string>();
            Executor.WrapCacheImpl(new Kept(text)).Subscribe(r => source.SetResult(r.Text), source.SetException);
            return Finish(source.Task);
        }
        // Numbers each reply by the requests sent so far, so a repeated number means that it came
        // from the cache.
        Web["GET /kept"] = _ => (200, "reply " + Web.Sent.Count);
        // The second "a" is served from the cache, but "b" is asked for, since the query is part
        // of what identifies a reply.
        Assert.Equal(["reply 1", "reply 1", "reply 2"], new[] { Ask("a"), Ask("a"), Ask("b") });
        LocalCache.Expire();
        Assert.Equal("reply 3", Ask("a"));
        Web.Answer("GET /kept", "");
        // An empty reply is not kept: both calls go out, which makes 3 + 2 = 5 requests.
        Assert.Equal(["", ""], new[] { Ask("c"), Ask("c") });
        Assert.Equal(5, Web.Sent.Count);
    }
}
