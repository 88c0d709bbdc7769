namespace Mobbi;

/// <summary>Prompts an idle player.</summary>
public interface ITimeOutHandler
{
    /// <summary>Called when the player has touched nothing for a while. Prompts the player with a hint or a call.</summary>
    void HandleTimeOut();
}
