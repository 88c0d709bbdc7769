namespace Mobbi.TrainSetGo;

/// <summary>
/// The battery that floats over the engine while it wants to be charged. It tells without a word how it is: glum and red when it is low,
/// beaming and green when it is full.
/// </summary>
public class ChargingProgressPanel_TWSH : Component
{
    const float HideSeconds = .33f;

    static readonly Vector3 overTrain = new(-.5f, 2.8f, 0);

    static readonly Gradient colours =
        new(Palette.Poppy, Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Lime.Mix(Palette.Leaf, .3f));

    public Animator animator = null!;

    /// <summary>Has its origin at its left side.</summary>
    public ModelRenderer filling = null!;

    /// <summary>A smile, unless it is turned over.</summary>
    public Transform mouth = null!;

    /// <summary>Seen while the plug is in.</summary>
    public SceneObject bolt = null!;

    Coroutine? hiding;

    public void Show()
    {
        hiding?.Stop();
        Object.IsActive = true;
        Transform.LocalScale = Vector3.One;
        PromptWobble();
    }

    public void Hide()
    {
        if (Object.IsActive)
            Over(ref hiding, HideSeconds, progress => Transform.LocalScale = new(1 - Easing.Back.In(progress)),
                onComplete: () => Object.IsActive = false);
    }

    /// <param name="normalizedValue">0 is empty, 1 full.</param>
    public void SetChargeLevel(float normalizedValue)
    {
        animator.SetFloat("chargeLevel", normalizedValue);
        filling.Transform.LocalScale = new(normalizedValue, 1, 1);
        filling.Colour = colours.Evaluate(normalizedValue);
        float joy = (normalizedValue - .45f) * 2;
        mouth.SetLocal(mouth.LocalPosition, Angle.Euler(0, 0, joy < 0 ? 180 : 0), new(1, .5f + MathF.Abs(joy), 1));
    }

    public void SetChargingActive(bool b)
    {
        animator.SetBool("isCharging", b);
        bolt.IsActive = b;
    }

    public void PromptWobble() => animator.SetTrigger("Prompt");

    protected override void OnLateUpdate()
    {
        Transform.Position = TrainController_TSG.Instance.Transform.Position + overTrain;
        Transform.Rotation = Angle.LookRotation(Camera.For(this).Transform.Forward);
    }
}
