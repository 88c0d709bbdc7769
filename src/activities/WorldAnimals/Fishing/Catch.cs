namespace Mobbi.WorldAnimals;

/// <summary>
/// Object that the fisherman can pull out of the lake. It hangs on the hook until the player taps it, and then flies into the bin.
/// </summary>
public class Catch : Component, IPointerDown
{
    /// <summary>Delay between the tap on the catch and its flight into the bin, in seconds.</summary>
    const float ThrowDelay = .4f;

    const float FlightTime = 1;
    const float ThrowHeight = 2;

    /// <summary>Spin of the catch during its flight into the bin, in degrees per second.</summary>
    const float SpinSpeed = 720;

    /// <summary>Progress of the flight into the bin at which the catch begins to shrink, from 0 to 1.</summary>
    const float ShrinkStart = .4f;

    /// <summary>Progress of the flight into the bin at which the bin opens, from 0 to 1.</summary>
    const float SwallowStart = .85f;

    /// <summary>Transform on the hook to which the catch is attached. Its parent is the pivot of the hook.</summary>
    public Transform hookRefPosParent = null!;

    /// <summary>Fisherman's reaction to this catch.</summary>
    public ReactionType reaction;

    /// <summary>Euler angles of the hook's pivot while the catch hangs on the hook, in degrees.</summary>
    public Vector3 hookAngles;

    public SoundSource aSource = null!;

    /// <summary>Scale of the catch when it falls into the bin.</summary>
    public float shirnkScale = .5f;

    public enum ReactionType { Satisfaction, Surprise, Disgust, Laugh }

    protected static BoatAndFisherman Boat => BoatAndFisherman.Instance!;

    protected Transform Pivot => hookRefPosParent.Parent!;

    /// <summary>Called when the catch bites. It is still under water.</summary>
    internal virtual void HandleBite() { }

    public virtual void AttachToHook()
    {
        Transform.SetParent(hookRefPosParent, keepWorld: false);
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        Object.IsActive = true;
        this.Require<Collider>().IsEnabled = true;
        Pivot.EulerAngles = hookAngles;
    }

    public virtual void OnPointerDown(PointerEvent pointer) => ToBin();

    public virtual void ToBin()
    {
        Boat.WaiveRod();
        Boat.CurrentCatch = null;
        Boat.PlayCollectClip();
        StopCoroutines();
        RunCoroutine(FlyIntoBin());
    }

    IEnumerator<Wait> FlyIntoBin()
    {
        ResetHook();
        this.Require<Collider>().IsEnabled = false;
        yield return Wait.Seconds(ThrowDelay);
        Transform.Parent = null;
        var bin = Boat.fishermansBin;
        var start = Transform.Position;
        var spinAxis = Boat.Transform.Right;
        bool isBinOpen = false;
        yield return Over(FlightTime, Fly);
        bin.Shake();
        Object.IsActive = false;

        void Fly(float progress)
        {
            Transform.Position = Curves.GetThrowPosition(start, bin.refHoleTransform.Position, ThrowHeight, progress);
            Spin(spinAxis);
            if (progress > ShrinkStart) Shrink((progress - ShrinkStart) / (1 - ShrinkStart));
            if (progress > SwallowStart) OpenBinOnce();
        }

        void OpenBinOnce()
        {
            if (isBinOpen) return;
            isBinOpen = true;
            bin.Swallow();
        }
    }

    void Shrink(float progress) => Transform.LocalScale = new(Blend.Lerp(1, shirnkScale, Easing.Quadratic.In(progress)));

    void Spin(Vector3 axis)
    {
        var rotation = Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(SpinSpeed * Time.Delta));
        Transform.Rotation = Quaternion.Concatenate(Transform.Rotation, rotation);
    }

    public virtual void ResetHook() => Pivot.EulerAngles = default;
}
