using Toybox.Toys.Cards;

namespace Mobbi.Treehouse;

/// <summary>
/// Component for a window of the house, behind which an animal, an object or a figure is hidden. All windows share the same options, and
/// each option is behind at most one window.
/// </summary>
public sealed class BingoItem : AbstractBingoItem
{
    /// <summary>Duration of each half of the animation in which another option replaces the current one, in seconds.</summary>
    public float duration = .25f;

    public Flap flap = null!;

    /// <summary>Parent of the hidden option. It is flattened while the option is replaced.</summary>
    public Transform stage = null!;

    Coroutine? plan;

    public event Action<BingoItem>? OnHandleTouch;

    /// <summary>Option that is hidden here, or null if there has been none yet.</summary>
    public SceneObject? Value { get; private set; }

    /// <summary>Whether the player has chosen this window and the answer has not been evaluated yet.</summary>
    public bool IsChosen { get; set; }

    public void SetOption(int option)
    {
        ID = option;
        Tweening.Kill(stage);
        stage.ScaleTo(new Vector3(1, .1f, 1), duration).WhenDone(() =>
        {
            Value = options[option];
            animator = Value.Get<Animator>();
            Value.Transform.SetParent(stage, keepWorld: false);
            Value.Transform.LocalPosition = default;
            Value.Transform.LocalEulerAngles = HiddenCast.GetRotation(Value.Name);
            Value.IsActive = true;
            stage.ScaleTo(1, duration);
        });
    }

    /// <summary>Runs a coroutine on this window. Replaces the current coroutine.</summary>
    public void Follow(IEnumerator<Wait> steps) => Restart(ref plan, steps);

    public void Reset()
    {
        plan?.Stop();
        IsChosen = false;
    }

    protected override void OnCreated() => this.Require<MobbiTouchInput>().OnPlainTouch += (_, _, type) =>
    {
        if (type == MobbiTouchInputType.Tap) OnHandleTouch?.Invoke(this);
    };
}
