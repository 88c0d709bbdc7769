namespace Mobbi.FestiveFun;

/// <summary>A present: a brick that comes flying, and wants to stand on the plinth.</summary>
public sealed class Gift_DECK : KiroBrick
{
    const float Drop = .5f;
    const float LeapSeconds = .5f;
    const float LeapHeight = 2.5f;

    /// <summary>Comes out of where it is onto the floor, and leaps on from there. No finger takes it before it has landed.</summary>
    public void ThrowIn(Vector3 floor, Vector3 end)
    {
        OnStarted();
        BecomeLoose();
        SetSolid(false);
        Interactable = false;
        Run(Fly(floor, end));
    }

    protected override void BlockCliked() => SceneController_DECK.Instance.HasPlacedGiftOnPlinth();

    protected override void OnBecameInvisible()
    {
        SceneController_DECK.Instance.OrNull()?.RemoveGiftFromScene(this);
        base.OnBecameInvisible();
    }

    IEnumerator<Wait> Fly(Vector3 floor, Vector3 end)
    {
        var from = Transform.Position;
        yield return Over(Drop, progress =>
        {
            Transform.Position = Blend.Lerp(from, floor, Easing.Quadratic.In(progress));
            Transform.LocalScale = new(Blend.Lerp(.3f, 1, progress));
        });
        yield return Over(LeapSeconds, progress => Transform.Position = Curves.Throw(floor, end, LeapHeight, progress));
        SetSolid(true);
        Interactable = true;
        rgdbody?.IsDynamic = true;
    }
}
