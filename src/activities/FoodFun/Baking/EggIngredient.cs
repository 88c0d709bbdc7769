namespace Mobbi.FoodFun;

/// <summary>
/// Egg for the mixing bowl. The first tap makes it hop above the bowl, and the second tap cracks it. It cracks without a tap when dropped
/// above the bowl.
/// </summary>
public sealed class EggIngredient : TwoStepIngredient
{
    /// <summary>Duration of the egg's cracking animation, in seconds.</summary>
    const float CrackTime = 1.45f;

    /// <summary>Time in the cracking animation when the yolk starts to fall, in seconds.</summary>
    const float FallStart = .55f;

    /// <summary>Duration of the yolk's fall, in seconds.</summary>
    const float FallTime = .55f;

    /// <summary>Left half of the eggshell, hinged at the top.</summary>
    public Transform leftShell = null!;

    /// <summary>Right half of the eggshell, hinged at the top.</summary>
    public Transform rightShell = null!;

    public Transform yolk = null!;

    protected override float LiftedScale => 1.25f;

    /// <summary>Offset from the tipping point to the position above the centre of the bowl where the egg cracks.</summary>
    protected override Vector3 OffsetFromTippingPoint => new(BowlPosition.X - Game.TippingPoint.Position.X, 0, 0);

    protected override void AddToBowl()
    {
        IsUsed = true;
        ScaleUp(LiftedScale);
        HopToTippingPointAndUse();
    }

    /// <summary>Cracks the egg above the bowl: the yolk drops into the bowl, and the shell disappears.</summary>
    protected override void Use()
    {
        IsUsed = true;
        Game.PlayAudio(TimeToBakeController.AudioId.Ingredient_crack_egg);
        yolk.Object.IsActive = true;
        var crackPosition = Transform.Position;
        var yolkTarget = PositionInBowl;
        StartMove(Wait.Over(CrackTime, progress => ShowCracking(progress * CrackTime, crackPosition, yolkTarget), () => HideIngredient()));
    }

    void ShowCracking(float time, Vector3 crackPosition, Vector3 yolkTarget)
    {
        float opening = Curves.InterpolateKeys(time, (.15f, 0), (.5f, 1.1f), (.65f, 1));
        float shellSize = Curves.InterpolateKeys(time, (1.1f, 1), (CrackTime, 0));
        float fall = Math.Clamp((time - FallStart) / FallTime, 0, 1);
        Transform.Position = crackPosition.Add(y: -.3f * Curves.Arc(time, 0, .2f));
        leftShell.LocalEulerAngles = new(0, 0, -50 * opening);
        rightShell.LocalEulerAngles = new(0, 0, 50 * opening);
        leftShell.LocalScale = new(shellSize);
        rightShell.LocalScale = new(shellSize);
        yolk.Position = Vector3.Lerp(crackPosition, yolkTarget, fall * fall);
        yolk.LocalScale = new(.8f, .8f + .5f * Curves.Arc(time, .4f, 1.1f), .8f);
    }

    protected override void LandInBowl()
    {
        rightShell.Object.IsActive = false;
        leftShell.Object.IsActive = false;
        yolk.Object.IsActive = true;
        yolk.SetLocalTransform(default, Quaternion.Identity, new(1.5f, .9f, 1.5f));
        base.LandInBowl();
    }
}
