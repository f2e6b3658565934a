using Game.Backend;

namespace Game.Util;

public static class ExceptionExtensions
{
    /// <summary>
    /// What the player reads when something failed. The message says what he tried; only a failure of the backend needs it.
    /// </summary>
    public static (string Title, string Text) GetTextForPopup(this Exception? exception, string message)
    {
        if (exception?.StorageFailure() != null)
            return (GetString("Cannot save the game").ToUpper(),
                GetString("The game cannot read or write its data folder. Check that the disk is not full or read-only."));

        var title = GetString("An unexpected error occurred").ToUpper();
        var text = GetString("An unexpected error occurred in the app, try again later");
        if (exception is not HttpException http) return (title, text);

        if (http.IsNetworkError || !Device.IsOnline && !Servers.Instance.IsMetaOnThisMachine)
            return (GetString("Connection is lost").ToUpper(),
                GetString("A connection error occurred, check your Internet connection and try again"));

        if (http.Code >= 500)
        {
            title = GetString("Server is unavailable").ToUpper();
            text = GetString("Server is unavailable, try again later");
        }
        else if (http.Code >= 400)
        {
            title = GetString("Server error").ToUpper();
            text = GetString("Server error occurred, try again later");
        }

        if (http.GetErrorMessage()?.FailureId is { Length: > 0 } id) title += $" ({id})";
        return (title, message + "\n" + text);
    }

    /// <summary>The system's description of a failed file access, here or in the local backend; null for any other error.</summary>
    public static string? StorageFailure(this Exception exception) => exception switch
    {
        IOException or UnauthorizedAccessException => exception.Message,
        HttpException http when http.GetErrorMessage() is { Name: HttpErrorMessage.StorageError } reply => reply.Message ?? "",
        _ => null,
    };
}
