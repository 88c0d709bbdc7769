namespace Mobbi.FamilyCamping;

/// <summary>Adds the family to the camp. They sit in the van until the player unpacks them.</summary>
static class CampFigures
{
    /// <summary>Adds the family members to their seats in the van.</summary>
    /// <param name="seats">Pegs at the camp to which the player can drag all family members.</param>
    public static void AddPeople(this Scene scene, CampingFunController controller, FamilyVan van, BaseSnapPeg[] seats)
    {
        var family = van.AddFamily(CamperAnimators.AtCamp);
        controller.parents =
        [
            AddPersonComponents<CampingFunHuman>(family[0], landingPosition: new(-3.15f, 0, -.1f), landingYaw: 150),
            AddPersonComponents<CampingFunHuman>(family[1], landingPosition: new(-.45f, 0, -.1f), landingYaw: 170),
        ];
        controller.parents[1].IsTired = true;
        controller.children =
        [
            scene.AddChildComponents(family[2], landingX: -1.9f, landingYaw: 130),
            scene.AddChildComponents(family[3], landingX: 1.1f, landingYaw: 230),
        ];
        foreach (var person in controller.parents.Concat(controller.children)) person.AddSnapPegs(seats);
        foreach (var child in controller.children) child.AddSnapPegs(controller.canoePegs);
    }

    static T AddPersonComponents<T>(SceneObject toy, Vector3 landingPosition, float landingYaw) where T : CampingFunHuman, new()
    {
        var body = toy.Require<CapsuleCollider>();
        var person = toy.WithCharacter<T>();
        person.tapCollider = toy.Add<CapsuleCollider>(capsule =>
        {
            capsule.Radius = .9f;
            capsule.Height = body.Height;
            capsule.Centre = body.Centre;
            capsule.IsTrigger = true;
        });
        // The collider is slim, so that the ball comes within reach of the hands before it bounces off the body.
        body.Radius = .5f;
        person.bodyCollider = body;
        toy.Add<PhysicsBody>().IsDynamic = false;
        person.holdGuitarSitting = toy.AddGuitarHold();
        person.holdGuitar = person.holdGuitarSitting;
        person.zDrag = CampScene.PitchZ;
        person.maxXDrag = CampScene.BankX - .4f;
        person.finalPosition = landingPosition;
        person.finalRotationEuler = new(0, landingYaw, 0);
        person.jumpDuration = Luggage.JumpTime;
        person.jumpMultiplier = 3;
        return person;
    }

    static CampingFunChild AddChildComponents(this Scene scene, SceneObject toy, float landingX, float landingYaw)
    {
        Vector3 landingPosition = new(landingX, 0, CampScene.PitchZ);
        var child = AddPersonComponents<CampingFunChild>(toy, landingPosition, landingYaw);
        child.ballParent = toy.Require(HoldSockets.BothHands).AddChild("Ball hold", new(0, .1f, .65f)).Transform;
        child.throwTarget = toy.AddChild("Throw target", new(0, 1.5f, .5f)).Transform;
        child.snapRefTarget = toy.AddChild("Chest", new(0, 1, 0)).Transform;
        child.ballGameSpot = scene.Add("Place in the game", landingPosition).Transform;
        child.agent = toy.Add<SteeredAgent>();
        child.agent.IgnoreBounds = true;
        child.agent.Behavior = SteeredAgent.SteeringBehavior.None;
        child.agent.TurnSpeed = 12;
        return child;
    }
}
