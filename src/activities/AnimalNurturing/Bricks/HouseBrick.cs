namespace Mobbi.AnimalNurturing;

/// <summary>
/// Base class for the large picture bricks in the rooms of the pet's house. A tap or drag triggers the action in the picture. While the
/// brick cannot be used, its picture is dimmed.
/// </summary>
public abstract class HouseBrick : AbstractTouchable
{
    const float DimSeconds = .25f;
    const float DimmedAlpha = .5f;

    /// <summary>Renderers of the pictures on the front and back of the brick.</summary>
    public List<SpriteRenderer> decalSprites = [];

    /// <summary>Wish of the pet that the brick grants, or null.</summary>
    public Wish? GrantedWish { get; set; }

    protected SceneController_PETSMenu House => field ??= SceneController_PETSMenu.Instance;

    /// <summary>States of the pet in which the brick cannot be used.</summary>
    protected abstract BusyStates BlockingStates { get; }

    public void Wobble(float degrees, float seconds, int vibrato) => Transform.PunchRotation(new(0, 0, degrees), seconds, vibrato);

    /// <summary>Wobbles the brick as an idle prompt. Has no effect while the brick cannot be used.</summary>
    public void ShakeAsPrompt()
    {
        if (IsTouchable) Wobble(9, seconds: .8f, vibrato: 8);
    }

    /// <summary>Triggers the brick's action. Called when the player taps the brick or starts to drag it.</summary>
    protected abstract void UseBrick();

    /// <summary>Offers the pet the item or activity in the brick's picture. Has no effect if the brick does not grant a wish.</summary>
    protected void OfferCare()
    {
        if (GrantedWish is { } wish) House.care.ReactToOffer(wish);
    }

    /// <summary>Spawns an active instance of a prefab above the brick.</summary>
    protected SceneObject CopyAboveBrick(SceneObject prefab) =>
        prefab.Copy(Transform.Parent, Transform.Position + new Vector3(0, 1, -.5f), isActive: true);

    protected override void HandleTap() => UseBrick();

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        // Otherwise, a short drag would also count as a tap, and use the brick twice.
        pointer.CanClick = false;
        UseBrick();
    }

    // Squashes the brick. Called as soon as the player touches the brick.
    protected override void HandleTouchBegin(PointerEvent pointer) =>
        Transform.PunchScale(new(.08f, -.1f, .08f), seconds: .35f, vibrato: 5, elasticity: .5f);

    protected override void OnEnabled()
    {
        House.BusyChanged += UpdateTouchable;
        UpdateTouchable();
    }

    protected override void OnDisabled()
    {
        House.AliveOrNull()?.BusyChanged -= UpdateTouchable;
        Tweening.CompleteNow(Transform);
    }

    /// <summary>Makes the brick touchable or not depending on the pet's state, and dims its pictures while it cannot be used.</summary>
    void UpdateTouchable()
    {
        bool isFree = !House.IsBusy(BlockingStates);
        if (isFree == IsTouchable) return;
        IsTouchable = isFree;
        foreach (var decal in decalSprites)
        {
            Tweening.Kill(decal);
            Tweening.To(decal, () => decal.Colour.Alpha, isFree ? 1 : DimmedAlpha, DimSeconds,
                alpha => decal.Colour = RgbaColour.White.WithAlpha(alpha));
        }
    }
}
