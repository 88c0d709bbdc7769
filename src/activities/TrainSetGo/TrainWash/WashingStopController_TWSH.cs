namespace Mobbi.TrainSetGo;

/// <summary>Lets the hanging cloths of the wash brush over what is built on the train, and over who rides.</summary>
public class WashingStopController_TWSH : Component
{
    public List<Cloth> cloths = [];

    /// <summary>To be wired to the train's arrival.</summary>
    public void OnTrainEntered() => SetClothColliders(TrainController_TSG.Instance.GetAllBelow<CapsuleCollider>());

    /// <summary>To be wired to the moment when its last carriage is out of reach.</summary>
    public void OnTrainLeft() => SetClothColliders([]);

    /// <summary>A gust from a finger.</summary>
    public void BlowCloths()
    {
        foreach (var cloth in cloths) cloth.Push(new(Chance.Range(-6f, 6), 0, Chance.Range(-2f, 2)));
    }

    void SetClothColliders(List<CapsuleCollider> capsules)
    {
        foreach (var cloth in cloths) cloth.Capsules = capsules;
    }
}
