namespace Toybox.Toys.Films;

/// <summary>Start times of the actions in the welcome video, in seconds.</summary>
static class WelcomeTimes
{
    public const float FirstBrick = .6f;
    public const float Roof = 3.4f;
    public const float Tap = 7;
    public const float Swipe = 9.8f;
    public const float End = 17;
}
