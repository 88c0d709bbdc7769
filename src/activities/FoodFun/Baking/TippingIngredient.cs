namespace Mobbi.FoodFun;

/// <summary>
/// Flour, sugar, milk: one tap lifts it above the bowl and a second pours it; dragged there, it tips by itself. Empty, it is gone in a
/// puff.
/// </summary>
public sealed class TippingIngredient : Ingredients
{
    /// <summary>How near to the bowl's mouth it pours, and units a second of what comes out.⧉2</summary>
    const float PouringReach = 3.25f;
    const float FallingSpeed = 4;

    public ParticleSystem tippingIngredients = null!;
    public ParticleSystem cloudSpawn = null!;
    public SoundClip ingredientClip = null!;

    /// <summary>Bits a second.</summary>
    public float pourRate = 70;

    /// <summary>Seconds of pouring that it holds, in one go or in several.</summary>
    public float maxPouringTime = 2;

    float pouringTimer;

    public override void AddIngredeint()
    {
        if (IsDragging || IsInsideBowl || IsPouring) return;
        if (IsWaiting) Move(TapPourIngredeints());
        else if (IsInEmptyPosition)
        {
            ScaleUp(1.6f);
            Move(HopToTippingPoint());
        }
    }

    protected override void HandleDragged(Vector2 fromBowl)
    {
        if (fromBowl.Length() < PouringReach && fromBowl.Y >= 0) Pour();
        else
        {
            StopPouring();
            Transform.Rotation = Blend.Lerp(Transform.Rotation, Quaternion.Identity, 10 * Time.Delta);
        }
    }

    protected override void HandleDropped(Vector2 fromBowl)
    {
        if (IsInsideBowl) Move(IngredientsDiseappear());
        else if (!IsPouring && !IsAtBowl(fromBowl)) Move(ReturnTopping());
        else
        {
            // It was brought, so it pours out what is left.
            StopPouring();
            Move(HopToTippingPoint(arrived: () => Move(TapPourIngredeints())));
        }
    }

    protected override void StopPouring()
    {
        if (!IsPouring) return;
        IsPouring = false;
        tippingIngredients.Rate = 0;
        Game.StopPlayLoop();
    }

    protected override void Arrive() => Transform.LocalScale = Vector3.Zero;

    /// <summary>One frame of it, with the opening turned to the bowl.</summary>
    void Pour()
    {
        if (!IsPouring) Game.PlayLoop(ingredientClip);
        IsPouring = true;
        var offset = Bowl - Transform.Position;
        var tipped = Angle.Euler(0, 0, float.RadiansToDegrees(MathF.Atan2(-offset.X, offset.Y)));
        Transform.Rotation = Blend.Lerp(Transform.Rotation, tipped, 10 * Time.Delta);
        var into = Bowl.Add(y: -.9f);
        tippingIngredients.Transform.LookAt(into);
        tippingIngredients.Speed = FallingSpeed;
        tippingIngredients.Lifetime = Vector3.Distance(tippingIngredients.Transform.Position, into) / (FallingSpeed * Transform.Scale.Y);
        tippingIngredients.Rate = pourRate;
        IsInsideBowl = (pouringTimer += Time.Delta) >= maxPouringTime;
    }

    IEnumerator<Wait> TapPourIngredeints()
    {
        var start = Transform.Position;
        for (float time = 0; !IsInsideBowl; time += Time.Delta)
        {
            Transform.Position = start.Add(y: .35f * MathF.Sin(2 * time));
            Pour();
            yield return Wait.Frame;
        }
        Run(IngredientsDiseappear());
    }

    IEnumerator<Wait> IngredientsDiseappear()
    {
        StopPouring();
        cloudSpawn.Transform.Position = Transform.Position;
        cloudSpawn.Emit(9);
        Game.PlayAudio(TimeToBakeController.AudioId.Ingredient_Added);
        var size = Transform.LocalScale;
        yield return Over(.1f, progress => Transform.LocalScale = size - new Vector3(.25f * progress),
            onComplete: () => HideIngredient());
    }
}
