namespace Mobbi.TrainSetGo;

/// <summary>Lets the hanging cloths of the wash brush over what is built on the train, and over who rides.</summary>
public class WashingStopController_TWSH : Component
{
    public List<Cloth> cloths = [];

    /// <summary>To be wired to the train's arrival.</summary>
    public void OnTrainEntered() => Feel(TrainController_TSG.Instance.GetAllBelow<CapsuleCollider>());

    /// <summary>To be wired to the moment when its last carriage is out of reach.</summary>
    public void OnTrainLeft() => Feel([]);

    /// <summary>A gust from a finger.</summary>
    public void Stir()
    {
        foreach (var cloth in cloths) cloth.Push(new(Chance.Between(-6f, 6), 0, Chance.Between(-2f, 2)));
    }

    void Feel(List<CapsuleCollider> capsules)
    {
        foreach (var cloth in cloths) cloth.Capsules = capsules;
    }
}
