/*
 * Fixes the method to GET, so CountsEachTime is false unless overridden.
 */
namespace Game.Backend;

public abstract class GetHttpRequest : BaseHttpRequest
{
    public override string Method => Methods.Get;
}
