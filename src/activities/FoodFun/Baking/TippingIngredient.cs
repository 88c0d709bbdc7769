namespace Mobbi.FoodFun;

/// <summary>
/// Pourable ingredient, such as flour or milk. The first tap lifts it above the bowl, and the second tap pours it. It pours automatically
/// when dragged above the bowl, and disappears in a puff of smoke when empty.
/// </summary>
public sealed class TippingIngredient : TwoStepIngredient
{
    /// <summary>Distance from the bowl's opening at which a dragged ingredient starts to pour, in units.</summary>
    const float PouringReach = 3.25f;

    /// <summary>Falling speed of the poured particles, in units per second.</summary>
    const float FallingSpeed = 4;

    /// <summary>Smoothing rate for tilting the package towards its target rotation, per second.</summary>
    const float TiltRate = 10;

    /// <summary>Particle system for the flour, sugar or milk pouring from the package.</summary>
    public ParticleSystem stream = null!;

    /// <summary>Puff of smoke in which the empty package disappears.</summary>
    public ParticleSystem smoke = null!;

    /// <summary>Looping sound of the ingredient being poured.</summary>
    public SoundClip pouringLoop = null!;

    /// <summary>Emission rate while pouring, in particles per second.</summary>
    public float pourRate = 70;

    /// <summary>Pouring time until the package is empty, in seconds.</summary>
    public float maxPouringTime = 2;

    /// <summary>Total pouring time so far, in seconds.</summary>
    float pouringTime;

    protected override float LiftedScale => 1.6f;

    protected override void Use() => StartMove(PourUntilEmpty());

    IEnumerator<Wait> PourUntilEmpty()
    {
        var start = Transform.Position;
        for (float time = 0; !IsUsed; time += Time.Delta)
        {
            Transform.Position = start.Add(y: .35f * MathF.Sin(2 * time));
            Pour();
            yield return Wait.NextFrame;
        }
        RunCoroutine(DisappearInSmoke());
    }

    /// <summary>Pours the ingredient for one frame. Call every frame until the package is empty.</summary>
    void Pour()
    {
        if (!IsPouring) Game.PlayLoop(pouringLoop);
        IsPouring = true;
        TiltTowardBowl();
        AimStream(target: BowlPosition.Add(y: -.9f));
        pouringTime += Time.Delta;
        IsUsed = pouringTime >= maxPouringTime;
    }

    void TiltTowardBowl()
    {
        var offset = BowlPosition - Transform.Position;
        TiltTo(Angle.Euler(0, 0, float.RadiansToDegrees(MathF.Atan2(-offset.X, offset.Y))));
    }

    void TiltTo(Quaternion rotation) => Transform.Rotation = Blend.Lerp(Transform.Rotation, rotation, TiltRate * Time.Delta);

    /// <summary>Makes the poured particles fall towards a target and disappear there.</summary>
    void AimStream(Vector3 target)
    {
        stream.Transform.LookAt(target);
        stream.Speed = FallingSpeed;
        stream.Lifetime = Vector3.Distance(stream.Transform.Position, target) / (FallingSpeed * Transform.Scale.Y);
        stream.Rate = pourRate;
    }

    IEnumerator<Wait> DisappearInSmoke()
    {
        StopPouring();
        smoke.Transform.Position = Transform.Position;
        smoke.Emit(9);
        Game.PlayAudio(TimeToBakeController.AudioId.Ingredient_Added);
        var size = Transform.LocalScale;
        yield return Over(.1f, progress => Transform.LocalScale = size - new Vector3(.25f * progress), onComplete: () => HideIngredient());
    }

    protected override void UpdateAboveBowl(Vector2 offsetFromBowl)
    {
        bool canPour = offsetFromBowl.Length() < PouringReach && offsetFromBowl.Y >= 0;
        if (canPour) Pour();
        else
        {
            StopPouring();
            TiltTo(Quaternion.Identity);
        }
    }

    protected override void AddToBowlOrReturn(Vector2 offsetFromBowl)
    {
        if (IsUsed) StartMove(DisappearInSmoke());
        else if (!IsPouring && !MixingBowl.IsOver(offsetFromBowl)) StartMove(ReturnTopping());
        else
        {
            // If the player releases the package above the bowl, the rest of the ingredient pours out automatically.
            StopPouring();
            HopToTippingPointAndUse();
        }
    }

    protected override void StopPouring()
    {
        if (!IsPouring) return;
        IsPouring = false;
        stream.Rate = 0;
        Game.StopPlayLoop();
    }

    protected override void LandInBowl() => Transform.LocalScale = Vector3.Zero;
}
