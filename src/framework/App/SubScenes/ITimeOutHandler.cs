namespace Mobbi;

public interface ITimeOutHandler
{
    /// <summary>Nothing has been touched for a while: invite the child to play.</summary>
    void HandleTimeOut();
}
