namespace Mobbi.FamilyCamping;

/// <summary>Adds the canoes to the scene, each with pegs on its seats and a wake.</summary>
static class CanoeBuilder
{
    /// <summary>Adds a canoe at the bank, where the family boards.</summary>
    public static CanoeController AddCanoe(this Scene scene, CanoeAdventureController controller, Toy toy, Vector3 position, string name)
    {
        var canoeObject = scene.Add(toy, position, yaw: 90, name: name);
        canoeObject.Add<PhysicsBody>().IsDynamic = false;
        canoeObject.Require<BoxCollider>().SetTouchBox(new(2.2f, 1.3f, 7), new(0, .45f, 0));
        var canoe = canoeObject.Add<CanoeController>();
        canoe.controller = controller;
        canoe.animator = canoeObject.Require<Animator>();
        canoe.animator.Controller = RiverAnimators.Canoe;
        canoe.boardingPoint = scene.Add("Boarding point", position).Transform;
        canoe.canoeSnapPegs = [.. canoeObject.GetAllInChildren<SocketMarker>(includeInactive: true).Select(AddSeatPeg)];
        AddWake(canoe);
        return canoe;
    }

    static BaseSnapPeg AddSeatPeg(SocketMarker seat) =>
        seat.Object.AddChild("Peg", angles: new(0, 40, 0)).Add<BaseSnapPeg>(static peg => peg.IsSitPegForHuman = true);

    static void AddWake(CanoeController canoe)
    {
        var scene = canoe.Object.Scene;
        var wake = canoe.Object.Add<CanoeWake>();
        wake.canoe = canoe;
        wake.rippleMesh = canoe.Object.AddRipple(new(0, .12f, 0), default);
        wake.canoeParticleSystems =
            [scene.AddDrops(new(.3f, .2f, 2.9f), canoe.Transform), scene.AddDrops(new(0, .2f, -3.1f), canoe.Transform)];
    }
}
