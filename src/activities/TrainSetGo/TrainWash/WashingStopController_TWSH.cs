namespace Mobbi.TrainSetGo;

/// <summary>Lets the hanging cloths of the wash brush over the train, over what is built on it, and over who rides.</summary>
public class WashingStopController_TWSH : Component
{
    public List<Cloth> cloths = [];

    readonly List<CapsuleCollider> carts = [];

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>To be wired to the train's arrival.</summary>
    public void OnTrainEntered() => Feel([.. carts, .. BrickBuildingController_MKTR.Instance.OrNone()?.ClothColliders ?? [],
        .. Train.tottlesOnTrain.SelectMany(static rider => rider.GetAllBelow<CapsuleCollider>())]);

    /// <summary>To be wired to the moment when its last carriage is out of reach.</summary>
    public void OnTrainLeft() => Feel([]);

    /// <summary>A gust from a finger.</summary>
    public void Stir()
    {
        foreach (var cloth in cloths) cloth.Push(new(Chance.Between(-6f, 6), 0, Chance.Between(-2f, 2)));
    }

    protected override void OnStarted()
    {
        foreach (var box in Train.trainCartHitboxes) Fill(box);
    }

    void Feel(List<CapsuleCollider> capsules)
    {
        foreach (var cloth in cloths) cloth.Capsules = capsules;
    }

    // Cloth feels only capsules: a row of them stands in each cart. They are switched off for fingers and all else.
    void Fill(BoxCollider box)
    {
        float radius = box.Size.X / 2;
        foreach (float along in stackalloc[] { -1f, 0, 1 })
            carts.Add(box.Object.Child("Cloth feeler", box.Centre.Add(z: along * (box.Size.Z / 2 - radius)))
                .With<CapsuleCollider>(rod =>
                {
                    rod.IsEnabled = false;
                    rod.Radius = radius;
                    rod.Height = box.Size.Y;
                }));
    }
}
