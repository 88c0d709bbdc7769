namespace Mobbi.NumberTrain;

/// <summary>Riders who watch the player build on the train. From time to time, a brick high up on the train amazes them.</summary>
sealed class BuildingAudience(BrickBuildingTrain building)
{
    /// <summary>Number of bricks that the player releases between two amazed reactions of the riders.</summary>
    const int BricksPerMarvel = 8;

    /// <summary>Minimum height at which a brick that the player releases can amaze the riders, in units.</summary>
    const float MarvelHeight = 2;

    /// <summary>Position of the point that the riders look at, from 0 (the brick) to 1 (the camera).</summary>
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

    /// <summary>Moves the point that the riders look at to a brick.</summary>
    public void UpdateMarvelTransformPos(Vector3 position) =>
        building.marvelTransform.Position = Vector3.Lerp(position, Camera.GetCameraOf(building).Transform.Position, GazeFraction);

    /// <summary>Makes the riders look around again, or marvel at the brick. Called when the player has released a brick.</summary>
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
