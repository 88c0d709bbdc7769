namespace Mobbi.WorldAnimals;

/// <summary>Something that can be pulled out of the lake. It hangs on the hook until it flies into the bin in a spinning bow.</summary>
public class Catch : Component, IPointerDown
{
    const float Pause = .4f;
    const float FlightTime = 1;
    const float ThrowHeight = 2;
    const float Spin = 720;

    /// <summary>Shares of the flight after which it shrinks, and after which the bin opens.⧉2</summary>
    const float ShrinkStart = .4f;
    const float SwallowStart = .85f;

    /// <summary>What it hangs on. That hangs on the pivot of the hook.</summary>
    public Transform hookRefPosParent = null!;

    public ReactionType reaction;

    /// <summary>How the pivot is turned while it hangs there.</summary>
    public Vector3 hookAngles;

    public SoundSource aSource = null!;

    /// <summary>Its size as it goes into the bin.</summary>
    public float shirnkScale = .5f;

    public enum ReactionType { Satisfaction, Surprise, Disgust, Laugh }

    protected static BoatAndFisherman Boat => BoatAndFisherman.Instance!;

    protected Transform Pivot => hookRefPosParent.Parent!;

    void IPointerDown.OnPointerDown(PointerEvent pointer) => OnPointerDown(pointer);

    /// <param name="pointer">None, if it is the boat that was tapped.</param>
    public virtual void OnPointerDown(PointerEvent? pointer) => ToBin();

    public virtual void ToBin()
    {
        Boat.WaiveRod();
        Boat.CurrentCatch = null;
        Boat.PlayCollectClip();
        StopCoroutines();
        Run(FlyIntoBin());
    }

    public virtual void AttachToHook()
    {
        Transform.SetParent(hookRefPosParent, keepWorld: false);
        Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
        Object.IsActive = true;
        this.Require<Collider>().IsEnabled = true;
        Pivot.Angles = hookAngles;
    }

    public virtual void ResetHook() => Pivot.Angles = default;

    IEnumerator<Wait> FlyIntoBin()
    {
        ResetHook();
        this.Require<Collider>().IsEnabled = false;
        yield return Wait.Seconds(Pause);
        Transform.Parent = null;
        var bin = Boat.fishermansBin;
        var start = Transform.Position;
        var axis = Boat.Transform.Right;
        bool isSwallowed = false;
        yield return Over(FlightTime, progress =>
        {
            Transform.Position = Curves.Throw(start, bin.refHoleTransform.Position, ThrowHeight, progress);
            Transform.Rotation = Quaternion.Concatenate(Transform.Rotation,
                Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(Spin * Time.Delta)));
            if (progress > ShrinkStart)
                Transform.LocalScale = new(Blend.Lerp(1, shirnkScale, Tween.QuadIn(progress - ShrinkStart, 0, 1, 1 - ShrinkStart)));
            if (isSwallowed || progress <= SwallowStart) return;
            isSwallowed = true;
            bin.Swallow();
        });
        bin.Shake();
        Object.IsActive = false;
    }
}
