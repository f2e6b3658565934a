using Microsoft.AspNetCore.Http;

namespace LocalBackend;

static class RequestExtensions
{
    /// <summary>The value of a variable in the route's path.</summary>
    public static string Route(this HttpRequest request, string name) => (string)request.RouteValues[name]!;
}
