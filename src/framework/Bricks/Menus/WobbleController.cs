namespace Mobbi;

/// <summary>
/// Prompts an idle player to build: makes the buttons of a brick menu wobble at regular intervals until a few bricks have been placed.
/// </summary>
public class WobbleController : Component
{
    // Number of connected bricks, including the base, from which the player no longer needs a hint.
    const int EnoughBricks = 5;

    public List<BrickUIElement> brickUIElements = [];

    public SoundSource? aSource;

    public SoundClip? promptClip;

    /// <summary>Probability that each menu button wobbles after every <see cref="delayInSeconds"/>, from 0 to 1.</summary>
    public float wobbleChance = .7f;

    public int delayInSeconds = 10;

    Coroutine? waiting;

    public void AddElement(BrickUIElement element) => brickUIElements.Add(element);

    public void ClearElements() => brickUIElements.Clear();

    /// <summary>Makes all buttons of the brick menu wobble when the player has arrived at the sub-scene.</summary>
    public void OnTransitionComplete()
    {
        foreach (var element in brickUIElements) element.Wobble();
        WobbleDelay();
    }

    /// <summary>Restarts the delay before the next wobble of the menu buttons. Called when the player takes a brick.</summary>
    public void WobbleDelay() => Restart(ref waiting, WobbleAtIntervals());

    IEnumerator<Wait> WobbleAtIntervals()
    {
        yield return Wait.Seconds(delayInSeconds);
        while (WobbleCondition())
        {
            PromptToBuild();
            yield return Wait.Seconds(delayInSeconds);
        }
    }

    /// <summary>
    /// Whether the menu buttons should keep wobbling. By default, true while the building has fewer than five bricks, including its base.
    /// </summary>
    protected virtual bool WobbleCondition() => BrickBuilding.Instance.AliveOrNull()?.AnchoredKiroBricks.Count < EnoughBricks;

    void PromptToBuild()
    {
        aSource?.PlayOneShot(promptClip);
        foreach (var element in brickUIElements)
            if (GameRandom.NextValue <= wobbleChance) element.Wobble();
    }
}
