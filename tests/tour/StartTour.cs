/*
 * Checks what a player sees when the start goes wrong. Fail begins the program, has one backend
 * path answer differently, accepts the consent and compares the popup's title, then restores the
 * backend and leaves through the given button to the menu. The facts supply path, answer, title
 * and button, while the theory takes a refused version check through several window shapes and
 * languages.
 */
using Game.Shell;
using GameEngine;
using Microsoft.AspNetCore.Http;
using static Game.I18n.Lookup._;

namespace Tests.Tour;

public class StartTour : TourTest
{
    /// <summary>The backend answers one call in its own way until the popup is answered.</summary>
    void Fail(string path, Func<HttpContext, Task> answer, string title, string way, Action<string>? browser = null)
    {
        Begin();
        if (browser != null) Browser.Launch = browser;
        // Must follow Begin, which waits until the backend that Answer changes is there.
        Answer(path, answer);
        Views.Tap(Button("ACCEPT"));
        WaitFor(() => Popup != null);
        Assert.Equal(title, Popup!.TitleText);
        // "USER NOT FOUND (ABC)" gives "failure-user-not-found": what follows the bracket is
        // dropped, and blanks become hyphens.
        Screenshot("failure-" + title.Split('(')[0].Trim().ToLowerInvariant().Replace(' ', '-'));
        Errors.Clear();
        // Taken back before the click, so that the new attempt gets the backend's own answer.
        Backend.Interceptor = null;
        Views.Tap(Button(way));
        WaitFor(() => IsMenu);
    }

    static Func<HttpContext, Task> Refuse(int status, string body) => context =>
    {
        context.Response.StatusCode = status;
        return context.Response.WriteAsync(body);
    };

    [Fact]
    public void An_old_version_leads_to_the_store()
    {
        var opened = new List<string>();
        // The blank, the capital and the line break must not keep the answer from being understood
        // as false.
        Fail("/settings/check_version", Refuse(200, " False\n"), "YOU ARE USING AN OLD VERSION", "GET THE UPDATE", opened.Add);
        Assert.Equal([Links.StorePage], opened);
    }

    [Fact]
    public void Without_a_connection_one_can_try_again() => Fail("/settings/check_version", HangUp, "CONNECTION PROBLEM", "Retry");

    [Fact]
    public void A_player_whom_nobody_knows_can_begin_anew() => Fail("/player/config",
        Refuse(401, """{"name":"JsonWebTokenError","failureId":"abc"}"""), "USER NOT FOUND (ABC)", "CREATE NEW USER");

    [Fact]
    public void Maintenance_is_explained() =>
        Fail("/player", Refuse(500, """{"name":"Other","failureId":"17"}"""), "MAINTENANCE (17)", "Retry");

    [Theory]
    [InlineData(960, 720, "en"), InlineData(960, 720, "ru"), InlineData(960, 720, "th")]
    [InlineData(1280, 549, "en"), InlineData(1280, 549, "ru"), InlineData(1280, 549, "th")]
    [InlineData(1280, 720, "ru"), InlineData(1280, 720, "th")]
    public void Screens_of_other_shapes_speak_other_languages(int width, int height, string language)
    {
        var name = $"screen-{width}x{height}-{language}-";
        Begin(width, height, language);
        Answer("/settings/check_version", Refuse(200, "false"));
        var consent = Button(GetString("Accept").ToUpper());
        Screenshot(name + "consent");
        Views.Pointer.Tap(consent);
        WaitFor(() => Popup != null);
        Screenshot(name + "popup");
        Errors.Clear();
        Backend.Interceptor = null;
        Views.Tap(Button(GetString("Go to application store").ToUpper()));
        Views.Tap(Button(GetString("Ok").ToUpper()));
        Screenshot(name + "loading", after: 0.4);
        WaitFor(() => IsMenu);
        Screenshot(name + "menu");
    }
}
