namespace Toybox.Toys.Films;

/// <summary>Timeline of the welcome video. All times are in seconds.</summary>
static class WelcomeTimes
{
    public const float BrickStart = .6f;

    /// <summary>Time when the kid cheers for the new brick and the voice counts it.</summary>
    public const float BrickCheer = BrickStart + 1.7f;
    public const float RoofStart = 3.4f;

    /// <summary>Time when the kid cheers for the roof and the voice counts it.</summary>
    public const float RoofCheer = RoofStart + 1.7f;

    /// <summary>Time when the kid laughs, after the roof has landed.</summary>
    public const float RoofLaugh = RoofStart + 2;
    public const float TapStart = 7;

    /// <summary>Time when the dog barks in response to the tap.</summary>
    public const float DogBark = TapStart + .5f;
    public const float SwipeStart = 9.8f;

    /// <summary>Time when the swipe sound plays.</summary>
    public const float SwipeSound = SwipeStart + .5f;

    /// <summary>Time when the farmer honks the tractor's horn.</summary>
    public const float TractorHorn = SwipeStart + 2;
    public const float DuckDanceStart = SwipeStart + 3.4f;
    public const float EndTime = 17;
}
