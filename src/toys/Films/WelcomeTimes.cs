namespace Toybox.Toys.Films;

/// <summary>Start times of the actions in the welcome video, in seconds.</summary>
static class WelcomeTimes
{
    public const float BrickStart = .6f;

    /// <summary>Time at which the child cheers for the new brick, and the voice counts it.</summary>
    public const float BrickCheer = BrickStart + 1.7f;
    public const float RoofStart = 3.4f;

    /// <summary>Time at which the child cheers for the roof, and the voice counts it.</summary>
    public const float RoofCheer = RoofStart + 1.7f;
    public const float TapStart = 7;
    public const float SwipeStart = 9.8f;
    public const float DuckDanceStart = SwipeStart + 3.4f;
    public const float EndTime = 17;
}
