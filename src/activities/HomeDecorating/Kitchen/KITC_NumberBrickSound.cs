namespace Mobbi.HomeDecorating;

/// <summary>
/// Makes a brick say its number when it appears. All number bricks in the kitchen share one voice, so that only one speaks at a time.
/// </summary>
public sealed class KITC_NumberBrickSound : NumberCallBlock
{
    protected override void Speak(int number) => SceneController_DECO.Instance.AliveOrNull()?.PlayNumberVO(number);
}
