namespace Mobbi.UnderTheSea;

/// <summary>A spot on which a flower brick waits. A drag pulls it out and the next one grows; a tap spins it.</summary>
public sealed class BrickBuildingFlowerSpawner : Component, IPointerClick, IDragBegin
{
    public SceneObject flowerPrefab = null!;
    public Colour[] flowerColours = [];
    public KeyCurve scaleAnimation = SeaEffects.Grow;
    public Vector3 endScale = new(1.16f);
    public SoundSource aSource = null!;
    public SoundClip spawnBlockAudioClip = Sound.Clip("flower_pick");

    UnderwaterBuildingBrickFlower? newFlower;
    bool spawned;

    /// <summary>How many flowers it has grown.</summary>
    public int TextureIndex { get; private set; }

    public void OnTransitionInComplete()
    {
        if (!newFlower.IsAlive()) SpawnFlower();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (spawned && !pointer.IsDragging) newFlower.OrNull()?.FlowerSpin();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (spawned) ItemDragOut(pointer);
    }

    public void SpawnFlower()
    {
        var flower = newFlower = flowerPrefab.Copy(at: Transform.Position, isActive: true).Require<UnderwaterBuildingBrickFlower>();
        flower.Require<KiroPlasticMaterial>().Color = flowerColours[TextureIndex % flowerColours.Length];
        flower.Number = ++TextureIndex;
        flower.IsMenuItem = false;
        flower.Require<Collider>().IsEnabled = false;
        spawned = false;
        Over(.4f, progress => flower.OrNull()?.Transform.LocalScale = endScale * scaleAnimation.Evaluate(progress),
            onComplete: () => spawned = true);
    }

    public void ItemDragOut(PointerEvent pointer)
    {
        if (newFlower.OrNull() is { } flower)
        {
            aSource.PlayOneShot(spawnBlockAudioClip);
            // It is shown larger than it builds.
            flower.Transform.LocalScale = Vector3.One;
            flower.Require<Collider>().IsEnabled = true;
            flower.MenuDragOut(pointer);
        }
        SpawnFlower();
    }

    protected override void OnStarted()
    {
        if (!TransitionSystem.Instance.IsAlive()) OnTransitionInComplete();
    }
}
