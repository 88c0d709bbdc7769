namespace Mobbi.AnimalNurturing;

/// <summary>
/// A large brick with a picture. A tap or the beginning of a drag lets it do what it shows, unless something else is going on: then it is
/// pale.
/// </summary>
public abstract class HouseBrick : AbstractTouchable
{
    const float DimSeconds = .25f;
    const float DimmedAlpha = .5f;

    /// <summary>One on each side that has one.</summary>
    public List<SpriteRenderer> decalSprites = [];

    /// <summary>The wish that it grants, if it does.</summary>
    public Wish? GrantedWish { get; set; }

    protected SceneController_PETSMenu House => field ??= SceneController_PETSMenu.Instance;

    /// <summary>What keeps it from answering.</summary>
    protected abstract Busy LockedBy { get; }

    public void Wobble(float degrees, float seconds, int vibrato) => Transform.PunchRotation(new(0, 0, degrees), seconds, vibrato);

    /// <summary>Shows that it is the one to be tapped, if it can be.</summary>
    public void ShakeForAttention()
    {
        if (IsTouchable) Wobble(9, .8f, vibrato: 8);
    }

    protected abstract void Use();

    protected void GrantWish()
    {
        if (GrantedWish is { } wish) House.care.Take(wish);
    }

    protected override void HandleTap() => Use();

    protected override void HandleDragBegin(PointerEvent pointer) => Use();

    // It gives way as soon as it is touched.
    protected override void HandleTouchBegin(PointerEvent pointer) =>
        Transform.PunchScale(new(.08f, -.1f, .08f), .35f, vibrato: 5, elasticity: .5f);

    protected override void OnEnabled()
    {
        House.BusyChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        House.OrNull()?.BusyChanged -= Refresh;
        Tweening.Finish(Transform);
    }

    void Refresh()
    {
        bool isFree = !House.IsBusy(LockedBy);
        if (isFree == IsTouchable) return;
        IsTouchable = isFree;
        foreach (var decal in decalSprites)
        {
            Tweening.Kill(decal);
            Tweening.To(decal, () => decal.Colour.Alpha, isFree ? 1 : DimmedAlpha, DimSeconds,
                alpha => decal.Colour = Tint.White.WithAlpha(alpha));
        }
    }
}
