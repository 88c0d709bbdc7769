namespace Toybox.Playthroughs.Tests;

/// <summary>
/// Automated playthrough that succeeds immediately. Its <see cref="DetourNavigator"/> leaves the scene during the random touches.
/// </summary>
sealed class DetourPlaythrough() : Playthrough("Band/Drum")
{
    protected override SceneNavigator CreateNavigator() => new DetourNavigator(SceneName);

    protected override void Play() => WaitForReward("the player is in the scene", () => IsInScene);
}
