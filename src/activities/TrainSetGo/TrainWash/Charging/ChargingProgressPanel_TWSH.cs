namespace Mobbi.TrainSetGo;

/// <summary>Battery panel above the engine. Its face and colour show the charge level, from sad and red to happy and green.</summary>
public class ChargingProgressPanel_TWSH : Component
{
    const float ScaleSeconds = .33f;

    static readonly Vector3 offsetOverTrain = new(-.5f, 2.8f, 0);

    static readonly Gradient colours =
        new(Palette.Poppy, Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Lime.Mix(Palette.Leaf, .3f));

    public Animator animator = null!;

    /// <summary>Fill bar of the battery. It is scaled with the charge level from its origin at the left end.</summary>
    public ModelRenderer filling = null!;

    /// <summary>Smiling mouth of the battery. It is turned upside down to look sad.</summary>
    public Transform mouth = null!;

    /// <summary>Lightning bolt on the battery, visible while the charger is plugged in.</summary>
    public SceneObject bolt = null!;

    Coroutine? scaling;

    public void Show()
    {
        // A panel that is already visible keeps its size.
        float startScale = Object.IsActive ? Transform.LocalScale.X : 0;
        Object.IsActive = true;
        Over(ref scaling, ScaleSeconds,
            progress => Transform.LocalScale = new(Blend.LerpUnclamped(startScale, 1, Easing.Back.Out(progress))));
        PromptWobble();
    }

    public void Hide()
    {
        if (!Object.IsActive) return;
        Over(ref scaling, ScaleSeconds, progress => Transform.LocalScale = new(1 - Easing.Back.In(progress)),
            onComplete: () => Object.IsActive = false);
    }

    /// <summary>Shows a charge level on the battery panel.</summary>
    /// <param name="normalizedValue">Charge level, from 0 (empty) to 1 (full).</param>
    public void SetChargeLevel(float normalizedValue)
    {
        animator.SetFloat("chargeLevel", normalizedValue);
        filling.Transform.LocalScale = new(normalizedValue, 1, 1);
        filling.Colour = colours.Evaluate(normalizedValue);
        ShapeMouth(normalizedValue);
    }

    void ShapeMouth(float chargeLevel)
    {
        // Charge level below which the battery looks sad.
        const float NeutralChargeLevel = .45f;
        float mood = (chargeLevel - NeutralChargeLevel) * 2;
        var mouthRotation = Angle.Euler(0, 0, mood < 0 ? 180 : 0);
        mouth.SetLocalTransform(mouth.LocalPosition, mouthRotation, new(1, .5f + MathF.Abs(mood), 1));
    }

    public void SetChargingActive(bool isCharging)
    {
        animator.SetBool("isCharging", isCharging);
        bolt.IsActive = isCharging;
    }

    public void PromptWobble() => animator.SetTrigger("Prompt");

    protected override void OnLateUpdate()
    {
        Transform.Position = TrainController_TSG.Instance.Transform.Position + offsetOverTrain;
        Transform.Rotation = Angle.LookRotation(Camera.GetCameraOf(this).Transform.Forward);
    }
}
