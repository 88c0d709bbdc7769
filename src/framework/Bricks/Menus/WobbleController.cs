namespace Mobbi;

/// <summary>Lets the buttons of a menu wobble now and then, as long as little has been built.</summary>
public class WobbleController : Component
{
    public List<BrickUIElement> brickUIElements = [];

    public SoundSource? aSource;

    public SoundClip? promptClip;

    /// <summary>The share of the buttons that wobble each time.</summary>
    public float wobbleChance = .7f;

    public int delayInSeconds = 10;

    Coroutine? waiting;

    public void AddElement(BrickUIElement element) => brickUIElements.Add(element);

    public void ClearElements() => brickUIElements.Clear();

    /// <summary>Begins to wait anew: somebody plays.</summary>
    public void WobbleDelay() => Restart(ref waiting, WobbleAtIntervals());

    /// <summary>Wired in the scene to its arrival: all buttons say hello.</summary>
    public void OnTransitionComplete()
    {
        foreach (var element in brickUIElements) element.Wobble();
        WobbleDelay();
    }

    /// <summary>Whether the child should still be shown the menu.</summary>
    protected virtual bool WobbleCondition() => BrickBuilding.Instance.OrNull()?.AnchoredKiroBricks.Count < 5;

    IEnumerator<Wait> WobbleAtIntervals()
    {
        while (true)
        {
            yield return Wait.Seconds(delayInSeconds);
            if (!WobbleCondition()) yield break;
            aSource?.PlayOneShot(promptClip);
            foreach (var element in brickUIElements)
                if (Chance.Value <= wobbleChance) element.Wobble();
        }
    }
}
