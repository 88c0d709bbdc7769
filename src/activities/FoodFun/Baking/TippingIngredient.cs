namespace Mobbi.FoodFun;

/// <summary>
/// Ingredient that is poured, such as flour or milk. The first tap lifts it above the bowl, and the second tap pours it. If it is dragged
/// above the bowl, it pours on its own. When it is empty, it disappears in a puff of smoke.
/// </summary>
public sealed class TippingIngredient : Ingredients
{
    /// <summary>Distance from the opening of the bowl within which a dragged ingredient starts to pour, in units.</summary>
    const float PouringReach = 3.25f;

    /// <summary>Speed at which the poured particles of the ingredient fall, in units per second.</summary>
    const float FallingSpeed = 4;

    /// <summary>Rate at which the tilt of the ingredient approaches its target, per second.</summary>
    const float TiltRate = 10;

    public ParticleSystem tippingIngredients = null!;
    public ParticleSystem cloudSpawn = null!;
    public SoundClip ingredientClip = null!;

    /// <summary>Emission rate of the particles while the ingredient is pouring, in particles per second.</summary>
    public float pourRate = 70;

    /// <summary>Total pouring time after which the package of the ingredient is empty, in seconds.</summary>
    public float maxPouringTime = 2;

    float pouringTimer;

    bool IsEmptied => pouringTimer >= maxPouringTime;

    public override void AddIngredeint()
    {
        if (IsDragging || IsInsideBowl || IsPouring) return;
        if (IsHeldAtTippingPoint) StartMove(TapPourIngredeints());
        else if (IsAtBase)
        {
            ScaleUp(1.6f);
            StartMove(HopToTippingPoint());
        }
    }

    protected override void UpdateAboveBowl(Vector2 offsetFromBowl)
    {
        if (offsetFromBowl.Length() < PouringReach && offsetFromBowl.Y >= 0) UpdatePouring();
        else
        {
            StopPouring();
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Quaternion.Identity, TiltRate * Time.Delta);
        }
    }

    protected override void AddToBowlOrReturn(Vector2 offsetFromBowl)
    {
        if (IsInsideBowl) StartMove(HideIngredients());
        else if (!IsPouring && !IsAtBowl(offsetFromBowl)) StartMove(ReturnTopping());
        else
        {
            // If the player releases the ingredient above the bowl, it pours out the rest.
            StopPouring();
            StartMove(HopToTippingPoint(arrived: () => StartMove(TapPourIngredeints())));
        }
    }

    protected override void StopPouring()
    {
        if (!IsPouring) return;
        IsPouring = false;
        tippingIngredients.Rate = 0;
        Game.StopPlayLoop();
    }

    protected override void LandInBowl() => Transform.LocalScale = Vector3.Zero;

    /// <summary>Pours the ingredient for one frame, with the opening of the package turned to the bowl.</summary>
    void UpdatePouring()
    {
        if (!IsPouring) Game.PlayLoop(ingredientClip);
        IsPouring = true;
        TiltTowardBowl();
        AimIngredients();
        pouringTimer += Time.Delta;
        // An ingredient whose package is empty is completely in the bowl.
        IsInsideBowl = IsEmptied;
    }

    void TiltTowardBowl()
    {
        var offset = BowlPosition - Transform.Position;
        var tipped = Angle.Euler(0, 0, float.RadiansToDegrees(MathF.Atan2(-offset.X, offset.Y)));
        Transform.Rotation = Blend.Lerp(Transform.Rotation, tipped, TiltRate * Time.Delta);
    }

    /// <summary>Makes the poured particles fall towards the bowl, and disappear there.</summary>
    void AimIngredients()
    {
        var target = BowlPosition.Add(y: -.9f);
        tippingIngredients.Transform.LookAt(target);
        tippingIngredients.Speed = FallingSpeed;
        float distance = Vector3.Distance(tippingIngredients.Transform.Position, target);
        tippingIngredients.Lifetime = distance / (FallingSpeed * Transform.Scale.Y);
        tippingIngredients.Rate = pourRate;
    }

    IEnumerator<Wait> TapPourIngredeints()
    {
        var start = Transform.Position;
        for (float time = 0; !IsInsideBowl; time += Time.Delta)
        {
            Transform.Position = start.Add(y: .35f * MathF.Sin(2 * time));
            UpdatePouring();
            yield return Wait.NextFrame;
        }
        RunCoroutine(HideIngredients());
    }

    IEnumerator<Wait> HideIngredients()
    {
        StopPouring();
        cloudSpawn.Transform.Position = Transform.Position;
        cloudSpawn.Emit(9);
        Game.PlayAudio(TimeToBakeController.AudioId.Ingredient_Added);
        var size = Transform.LocalScale;
        yield return Over(.1f, progress => Transform.LocalScale = size - new Vector3(.25f * progress), onComplete: () => HideIngredient());
    }
}
