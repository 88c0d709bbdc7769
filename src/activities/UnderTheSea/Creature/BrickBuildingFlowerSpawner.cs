namespace Mobbi.UnderTheSea;

/// <summary>Stalk that flower bricks grow on. Tapping the flower spins it, and dragging it away makes the next one grow.</summary>
public sealed class BrickBuildingFlowerSpawner : Component, IPointerClick, IDrag
{
    const float GrowSeconds = .4f;

    public SceneObject flowerPrefab = null!;
    public Colour[] flowerColours = [];
    public KeyframeCurve scaleAnimation = SeaEffects.GrowCurve;
    public Vector3 endScale = new(1.16f);
    public SoundSource aSource = null!;
    public SoundClip spawnBlockAudioClip = Sound.GetClip("flower_pick");

    UnderwaterBuildingBrickFlower? newFlower;
    bool isGrown;

    /// <summary>Number of flowers grown on the stalk so far.</summary>
    public int TextureIndex { get; private set; }

    bool IDragListener.RequiresDeliberateDrag => true;

    public void OnTransitionInComplete()
    {
        if (!newFlower.IsAlive()) SpawnFlower();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (isGrown && !pointer.IsDragging) newFlower.AliveOrNull()?.FlowerSpin();
    }

    /// <summary>Gives the player the flower as soon as it is grown. From then on, the drag moves the flower instead.</summary>
    public void OnDrag(PointerEvent pointer)
    {
        if (isGrown) ItemDragOut(pointer);
    }

    public void SpawnFlower()
    {
        var flower = flowerPrefab.Copy(position: Transform.Position, isActive: true).Require<UnderwaterBuildingBrickFlower>();
        newFlower = flower;
        flower.Require<KiroPlasticMaterial>().Color = flowerColours[TextureIndex % flowerColours.Length];
        TextureIndex++;
        flower.Number = TextureIndex;
        flower.IsMenuItem = false;
        flower.Require<Collider>().IsEnabled = false;
        isGrown = false;
        Over(GrowSeconds, progress => flower.AliveOrNull()?.Transform.LocalScale = endScale * scaleAnimation.Evaluate(progress),
            onComplete: () => isGrown = true);
    }

    public void ItemDragOut(PointerEvent pointer)
    {
        if (newFlower.AliveOrNull() is { } flower)
        {
            aSource.PlayOneShot(spawnBlockAudioClip);
            // On the stalk, the flower is larger than in the building.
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
