namespace Mobbi.TrainSetGo;

/// <summary>Makes the hanging cloths of the train wash collide with the train, its bricks and its riders.</summary>
public class WashingStopController_TWSH : Component
{
    public List<Cloth> cloths = [];

    /// <summary>Makes the hanging cloths collide with the train. Called when the train approaches them.</summary>
    public void OnTrainEntered() => SetClothColliders(TrainController_TSG.Instance.GetAllInChildren<CapsuleCollider>());

    void SetClothColliders(List<CapsuleCollider> capsules)
    {
        foreach (var cloth in cloths) cloth.Capsules = capsules;
    }

    /// <summary>Stops the hanging cloths from colliding with the train. Called when the last carriage has passed them.</summary>
    public void OnTrainLeft() => SetClothColliders([]);

    /// <summary>Blows the hanging cloths in a random direction. Called when the player taps them.</summary>
    public void BlowCloths()
    {
        foreach (var cloth in cloths) cloth.Push(new(GameRandom.Range(-6f, 6), 0, GameRandom.Range(-2f, 2)));
    }
}
