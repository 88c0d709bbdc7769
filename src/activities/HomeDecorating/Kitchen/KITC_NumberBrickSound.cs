namespace Mobbi.HomeDecorating;

/// <summary>A brick that says its number as soon as it is there. All of the kitchen have one voice.</summary>
public sealed class KITC_NumberBrickSound : NumberCallBlock
{
    protected override void Speak(int number) => SceneController_DECO.Instance.OrNull()?.PlayNumberVO(number);
}
