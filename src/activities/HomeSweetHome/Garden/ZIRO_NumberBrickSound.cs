namespace Mobbi.HomeSweetHome;

/// <summary>
/// Component that makes a brick speak its number. All number bricks in the garden share one voice, so that only one speaks at a time.
/// </summary>
public sealed class ZIRO_NumberBrickSound : NumberCallBlock
{
    protected override void Speak(int number) => ZIRO_SceneController.Instance.AliveOrNull()?.PlayNumberVO(number);
}
