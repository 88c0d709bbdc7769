using BodyPartType = Mobbi.FeelingGood.CharacterBuilder_FG.BodyPartType;

namespace Mobbi.FeelingGood;

/// <summary>Stack of the giant figure's body parts, from the legs to the hair. Each part is attached to the one below it.</summary>
sealed class PartStack(CharacterBuilder_FG builder)
{
    const float HopHeight = .4f;
    const float HopSeconds = .35f;
    const float TiltDegrees = 6;

    public BodyPartBrick_FG Get(BodyPartType type) => builder.currentPartBrick[(int)type];

    /// <summary>Instantiates a body part and attaches it to the part below.</summary>
    /// <param name="index">Index of the prefab among those for this type of body part.</param>
    public void Set(BodyPartType type, int index)
    {
        var parent = type == BodyPartType.Leg ? builder.Transform : Get(type - 1).topPosition;
        var prefab = builder.GetPartListByType(type)[index];
        builder.currentPartIndex[(int)type] = index;
        builder.currentPartBrick[(int)type] = prefab.Object.Copy(parent, isActive: true).Require<BodyPartBrick_FG>();
    }

    /// <summary>Swaps a body part for another one of the same type. The parts above it keep their positions.</summary>
    /// <param name="index">Index of the new prefab among those for this type of body part.</param>
    public void Swap(BodyPartType type, int index)
    {
        var above = GetPartAbove(type);
        above?.Transform.SetParent(builder.Transform, keepWorld: true);
        Get(type).Object.Destroy();
        Set(type, index);
        above?.Transform.SetParent(Get(type).topPosition, keepWorld: true);
    }

    /// <summary>Returns the body part on top of the given one, or null for the hair.</summary>
    BodyPartBrick_FG? GetPartAbove(BodyPartType type) => type == BodyPartType.Hair ? null : Get(type + 1);

    /// <summary>Makes a body part and the one above it hop and tilt.</summary>
    public void Hop(BodyPartType type)
    {
        builder.RunCoroutine(AnimationCoroutine(type));
        if (type != BodyPartType.Hair) builder.RunCoroutine(AnimationCoroutine(type + 1));
    }

    IEnumerator<Wait> AnimationCoroutine(BodyPartType type)
    {
        Vector3 tiltAxis = new(Utils.SignedRandomValue(), 0, Utils.SignedRandomValue());
        yield return builder.Over(HopSeconds, progress =>
        {
            var part = Get(type).Transform;
            part.LocalPosition = new(0, HopHeight * MathF.Sin(MathF.PI * Easing.Quadratic.Out(progress)), 0);
            part.LocalEulerAngles = tiltAxis * TiltDegrees * MathF.Sin(MathF.PI * progress);
        });
        Get(type).Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
    }
}
