namespace Mobbi.FestiveFun;

/// <summary>Present that comes down the chimney. It is a brick that the player can attach to the building.</summary>
public sealed class Gift_DECK : KiroBrick
{
    const float DropSeconds = .5f;
    const float LeapSeconds = .5f;
    const float LeapHeight = 2.5f;

    /// <summary>
    /// Makes the present drop to the floor and bounce to its final position. The present ignores touches until it has landed.
    /// </summary>
    /// <param name="landingPoint">Position at which the present first touches the floor.</param>
    /// <param name="end">Final position of the present.</param>
    public void ThrowIntoRoom(Vector3 landingPoint, Vector3 end)
    {
        PrepareBeforeFirstFrame();
        BecomeLoose();
        SetSolid(false);
        Interactable = false;
        RunCoroutine(Fly(landingPoint, end));
    }

    /// <summary>Prepares the present, which has just been created and becomes loose before its first frame.</summary>
    void PrepareBeforeFirstFrame() => OnStarted();

    protected override void BlockCliked() => SceneController_DECK.Instance.HasPlacedGiftOnPlinth();

    protected override void OnBecameInvisible()
    {
        SceneController_DECK.Instance.AliveOrNull()?.RemoveGiftFromScene(this);
        base.OnBecameInvisible();
    }

    IEnumerator<Wait> Fly(Vector3 landingPoint, Vector3 end)
    {
        const float StartScale = .3f;
        var start = Transform.Position;
        yield return Over(DropSeconds, progress =>
        {
            Transform.Position = Blend.Lerp(start, landingPoint, Easing.Quadratic.In(progress));
            Transform.LocalScale = new(Blend.Lerp(StartScale, 1, progress));
        });
        yield return Over(LeapSeconds, progress => Transform.Position = Curves.GetThrowPosition(landingPoint, end, LeapHeight, progress));
        SetSolid(true);
        Interactable = true;
        rgdbody?.IsDynamic = true;
    }
}
