namespace Toybox.Toys.Films;

/// <summary>Start times of the actions in the welcome video, in seconds.</summary>
static class WelcomeTimes
{
    public const float BrickStart = .6f;
    public const float RoofStart = 3.4f;
    public const float TapStart = 7;
    public const float SwipeStart = 9.8f;
    public const float EndTime = 17;
}
