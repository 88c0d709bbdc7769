using static Mobbi.FeelingGood.CharacterBuilder_FG;

namespace Mobbi.FeelingGood;

/// <summary>One part of the figure: touched, it becomes the one before it.</summary>
public sealed class BodyPartBrick_FG : Component
{
    /// <summary>Where the next part sits.</summary>
    public Transform topPosition = null!;

    /// <summary>What is played when this head is the right one.</summary>
    public string celebrationAudio = "";

    public BodyPartType bodyPartType;

    protected override void OnStarted() => this.Get<MobbiTouchInput>()?.OnTouch += HandleTouch;

    void HandleTouch(PointerEvent? pointer, float data, MobbiTouchInputType type)
    {
        if (!Instance.BodyPartInteractionEnabled) return;
        Instance.ReplacePart(bodyPartType, reverseOrder: true);
    }
}
