using static Mobbi.Farm.BathTimeController;

namespace Mobbi.Farm;

/// <summary>
/// Bucket for rinsing the animals in the bath scene. When dragged near an animal, it hovers above it and pours. The drag then ends, and the
/// bucket returns to its place.
/// </summary>
public sealed class BathTimeBucket : Component
{
    /// <summary>Name of the animation event at the end of the bucket's pouring animation.</summary>
    public const string PourComplete = "Pour_Complete";

    public float floorLevel;

    /// <summary>Extra height of the bucket as it flies back to its place, over normalised time (0 to 1).</summary>
    public KeyframeCurve returnCurve = new((0, 0), (.5f, .6f), (1, 0));

    public Animator animator = null!;
    public ParticleSystem pourParticles = null!;

    readonly List<BathTimeAnimal> animalsToDouse = [];
    readonly BucketWater water;
    DraggableItem draggable = null!;

    /// <summary>Animal that the bucket is currently pouring water over, or null.</summary>
    BathTimeAnimal? prevDirtyAnimal;

    Coroutine? returning;
    Vector3 originalPosition;
    Vector3 velocity;
    Quaternion originalRotation;

    public BathTimeBucket() => water = new(this);

    public bool IsAtHome => !draggable.IsDragging && Transform.Position.NearlyEquals(originalPosition);

    static BathTimeController Bath => BathTimeController.Instance!;

    protected override void OnCreated()
    {
        draggable = this.Require<DraggableItem>();
        originalPosition = Transform.Position;
        originalRotation = Transform.Rotation;
    }

    public void AddAnimalTarget(BathTimeAnimal animal) => animalsToDouse.Add(animal);

    public void RemoveAnimalTarget(BathTimeAnimal animal) => animalsToDouse.Remove(animal);

    /// <summary>Makes the bucket hop to prompt the player to rinse an animal.</summary>
    public void Signal()
    {
        const float HopHeight = .5f;
        if (!IsAtHome) return;
        Bath.PlaySFX(AudioId.AnimalJump);
        Tweening.Kill(Transform);
        Transform.MoveTo(.2f, y: originalPosition.Y + HopHeight).WithEase(Ease.OutExpo).Repeat(2, LoopMode.PingPong).WhenDone(HandleTap);
    }

    public void HandleTap()
    {
        Bath.ResetTimeout();
        animator.SetTrigger("OnTap");
        Bath.PlaySFX(AudioId.BathSplash);
        water.SpawnParticles(rate: 15, seconds: .5f);
    }

    public void HandleDragBegin(PointerEvent pointer)
    {
        Tweening.Kill(Transform);
        returning?.Stop();
        Bath.CancelTimeout();
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        var dropArea = new DropArea(Object, Camera.GetCameraOf(this), pointer, position);
        var animal = FindAnimalBelow(dropArea);
        bool isNewAnimal = animal != prevDirtyAnimal;
        prevDirtyAnimal = animal;
        if (isNewAnimal) UpdatePouring(animal);
        // The bucket also follows the pointer after an interrupted pour.
        bool isUpright = animator.IsInState("Drag") && !animator.IsInTransition();
        if (animal is not null && (isNewAnimal || !isUpright)) HoverAbove(animal);
        else FollowPointer(position, rotation);
    }

    BathTimeAnimal? FindAnimalBelow(DropArea bucket) => DistanceUtils.GetNearest(animalsToDouse, bucket, static (animal, bucket) =>
    {
        const float MaxDistance = .2f;
        float distance = bucket.DistanceTo(animal.bucketTarget.Position);
        return distance < MaxDistance ? distance : null;
    });

    void UpdatePouring(BathTimeAnimal? animal)
    {
        if (animal is null) StopPouring();
        else Pour(animal);
    }

    void Pour(BathTimeAnimal animal)
    {
        animal.RinseOff(Transform);
        animator.SetTrigger("Pour");
        water.Pour();
    }

    void StopPouring()
    {
        animator.SetTrigger("Reset");
        water.Stop();
    }

    void HoverAbove(BathTimeAnimal animal)
    {
        var pouringPosition = animal.bucketTarget.Position.Add(y: 1);
        Transform.Position = Smooth.Damp(Transform.Position, pouringPosition, ref velocity, smoothTime: .1f);
    }

    void FollowPointer(Vector3 position, Quaternion rotation)
    {
        Transform.SetPose(position.With(y: MathF.Max(position.Y, floorLevel)), rotation);
        velocity = default;
    }

    public void HandleAnimationEvent(string eventName)
    {
        if (eventName == PourComplete) draggable.CancelDrag();
    }

    public void HandleDragEnd(PointerEvent pointer)
    {
        prevDirtyAnimal = null;
        Bath.ResetTimeout();
        FlyHome();
    }

    void FlyHome()
    {
        StopPouring();
        var from = Transform.Position;
        var rotation = Transform.Rotation;
        Over(ref returning, seconds: .3f, t =>
        {
            float progress = Easing.Quadratic.In(t);
            Transform.SetPose(Vector3.Lerp(from, originalPosition, progress).Add(y: returnCurve.Evaluate(t)),
                Blend.Lerp(rotation, originalRotation, progress));
        }, () =>
        {
            Bath.PlaySFX(AudioId.BathSplash);
            animator.SetTrigger("Reset");
            water.SpawnParticles(rate: 5, seconds: .5f);
        });
    }
}
