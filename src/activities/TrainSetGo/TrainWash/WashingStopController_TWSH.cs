namespace Mobbi.TrainSetGo;

/// <summary>Component that makes the hanging cloths of the train wash collide with the train, its bricks and its riders.</summary>
public class WashingStopController_TWSH : Component
{
    public List<Cloth> cloths = [];

    /// <summary>Makes the hanging cloths collide with the train. Called when the train comes near the cloths.</summary>
    public void OnTrainEntered() => SetClothColliders(TrainController_TSG.Instance.GetAllInChildren<CapsuleCollider>());

    void SetClothColliders(List<CapsuleCollider> capsules)
    {
        foreach (var cloth in cloths) cloth.Capsules = capsules;
    }

    /// <summary>
    /// Ends the collisions between the hanging cloths and the train. Called when the last carriage has passed the cloths.
    /// </summary>
    public void OnTrainLeft() => SetClothColliders([]);

    /// <summary>Pushes the hanging cloths in a random direction. Called when the player taps them.</summary>
    public void BlowCloths()
    {
        foreach (var cloth in cloths) cloth.Push(new(GameRandom.Range(-6f, 6), 0, GameRandom.Range(-2f, 2)));
    }
}
