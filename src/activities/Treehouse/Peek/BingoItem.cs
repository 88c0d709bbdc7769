using Toybox.Toys.Cards;

namespace Mobbi.Treehouse;

/// <summary>Whoever hides behind one window. All windows share one troupe, and nobody is in two places.</summary>
public sealed class BingoItem : AbstractBingoItem
{
    /// <summary>Half the time of a change, in seconds.</summary>
    public float duration = .25f;

    public Flap flap = null!;

    /// <summary>Where they stand. It goes flat while one makes way for another.</summary>
    public Transform stage = null!;

    Coroutine? plan;

    public event Action<BingoItem>? OnHandleTouch;

    /// <summary>Who stands there.</summary>
    public SceneObject? Value { get; private set; }

    /// <summary>The finger has chosen it, and it is not known yet whether that is right.</summary>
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
            Value.Transform.LocalAngles = HiddenCast.RotationOf(Value.Name);
            Value.IsActive = true;
            stage.ScaleTo(1, duration);
        });
    }

    /// <summary>One thing at a time happens at a window, and the next one ends the last.</summary>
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
