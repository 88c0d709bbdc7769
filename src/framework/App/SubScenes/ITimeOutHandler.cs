namespace Mobbi;

/// <summary>Handler that prompts an idle player.</summary>
public interface ITimeOutHandler
{
    /// <summary>Prompts the player, for example with a hint or a call. Called when there have been no touches for a while.</summary>
    void HandleTimeOut();
}
