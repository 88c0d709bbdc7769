namespace Mobbi.PlayHouse;

/// <summary>
/// Prefab of the bed, with a springy mattress, a blanket, and places for the kid, a parent, and the teddy bear or the pug.
/// </summary>
sealed class BedPrefab(HouseRoom scene, BedroomController room)
{
    const float MattressHeight = .58f;
    const float Yaw = 122;

    /// <summary>Adds the bed to the bedroom.</summary>
    public BedroomBed Build()
    {
        var frame = scene.AddFurniture("Bed", BedModels.Frame, new(-2.2f, 0, .35f), Yaw)
            .WithBoxCollider(new(1.7f, .7f, 2.9f), new(0, .35f, 0));
        // Collider of the headboard.
        frame.AddTouchArea(new Vector3(1.7f, 1.45f, .2f), new(0, .72f, -1.42f));
        var springs = frame.AddChild("Springs").WithBoxCollider(new(2, .1f, 2.9f), new(0, MattressHeight - .05f, 0));
        springs.Layer = BedroomKid.BedLayer;
        var mattress = frame.AddChild("Mattress", new(0, MattressHeight, 0)).WithModel(BedModels.Mattress);
        room.blanket = AddBlanket(mattress);

        var bed = frame.WithRattle("creak").Add<BedroomBed>();
        bed.room = room;
        bed.blanket = room.blanket;
        bed.meshTransform = mattress.Transform;
        AddPegs(bed, room.blanket);
        return bed;
    }

    static Blanket AddBlanket(SceneObject mattress)
    {
        var sceneObject = mattress.AddChild("Blanket", new(0, 0, 1.34f));
        var blanket = sceneObject.Add<Blanket>();
        blanket.cloth = sceneObject.AddChild("Cloth").WithModel(Quilt.Cloth).Transform;
        blanket.hem = sceneObject.AddChild("Hem").WithModel(Quilt.Hem).Transform;
        return blanket;
    }

    void AddPegs(BedroomBed bed, Blanket blanket)
    {
        bed.childPeg = AddPeg("Child bed peg", new(0, MattressHeight, -.05f), Yaw);
        bed.adultPeg = AddPeg("Adult bed peg", new(.6f, MattressHeight + .15f, 1.2f), yaw: 195);
        blanket.bearAndPugPeg = AddPeg("Foot of the bed", new(0, MattressHeight + .32f, .95f), yaw: 190);
        bed.childPeg.nearbyPegs = [bed.adultPeg];
        blanket.bearAndPugPeg.nearbyPegs = [bed.adultPeg];
        bed.adultPeg.nearbyPegs = [bed.childPeg, blanket.bearAndPugPeg];

        BedSnapPeg AddPeg(string name, Vector3 position, float yaw)
        {
            var peg = scene.AddSnapPeg<BedSnapPeg>(name, bed.Transform.PointToWorld(position), yaw);
            peg.blanket = blanket;
            // A character hops onto the peg when the player drops it anywhere on the peg's parent.
            peg.Transform.Parent = bed.Transform;
            return peg;
        }
    }
}
