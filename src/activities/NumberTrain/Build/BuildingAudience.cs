namespace Mobbi.NumberTrain;

/// <summary>Makes the riders watch the player build on the train, and marvel at a high brick from time to time.</summary>
sealed class BuildingAudience(BrickBuildingTrain building)
{
    /// <summary>Number of bricks that the player releases between two amazed reactions of the riders.</summary>
    const int BricksPerMarvel = 8;

    /// <summary>Minimum height at which a brick that the player releases can amaze the riders, in units.</summary>
    const float MarvelHeight = 2;

    /// <summary>Position of the riders' look-at point on the line from the brick (0) to the camera (1).</summary>
    const float GazeFraction = .25f;

    // Number of released bricks since the last amazed reaction. The initial value makes the first brick that is high enough cause a
    // reaction.
    int marvelCounter = BricksPerMarvel - 1;

    TrainKid[] Kids => building.train.trainKids;

    /// <summary>Makes the riders look at a brick. Called when the player starts to drag it.</summary>
    public void Watch(KiroBrick brick)
    {
        UpdateMarvelTransformPos(brick.Transform.Position);
        foreach (var kid in Kids) kid.ObjectOfInterest = building.marvelTransform;
    }

    /// <summary>Updates the riders' look-at point for the position of a brick.</summary>
    public void UpdateMarvelTransformPos(Vector3 position) =>
        building.marvelTransform.Position = Vector3.Lerp(position, Camera.GetCameraOf(building).Transform.Position, GazeFraction);

    /// <summary>Called when the player has released a brick. The riders look around, or marvel at the brick if it is high up.</summary>
    public void HandleReleased(KiroBrick brick)
    {
        UpdateMarvelTransformPos(brick.Transform.Position);
        foreach (var kid in Kids) kid.LookAround();
        marvelCounter++;
        if (marvelCounter < BricksPerMarvel || brick.Transform.Position.Y <= MarvelHeight) return;
        marvelCounter = 0;
        foreach (var kid in Kids) kid.Marvel();
    }
}
