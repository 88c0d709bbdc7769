namespace Mobbi.FamilyCamping;

/// <summary>Extension methods that add the family members to the campfire.</summary>
static class CampfireFigures
{
    /// <summary>Adds a character who can walk around, play the guitar, eat, and sleep in the tent.</summary>
    /// <param name="pegs">Pegs to which the player can drag the character.</param>
    public static AC_MobbiHuman AddWalkingFigure(this Scene scene, Appearance appearance, Vector3 position, float yaw, AC_SnapPeg[] pegs)
    {
        var human = scene.AddFigure<AC_MobbiHuman, AC_MobbiHumanAnim>(appearance, CamperAnimators.AtFire, position, yaw);
        human.draggable.snapPegs = [.. pegs];
        human.maxXDrag = CampfireScene.ShoreX;
        human.dropRotation = new(0, 150, 0);
        human.holdProp = human.Object.AddGuitarHold();
        human.head.eatingParticles = human.Object.AddCrumbs();
        human.Object.Add<Walker>().Radius = .35f;
        return human;
    }

    /// <summary>Adds the father on his stool, with a fishing rod.</summary>
    /// <param name="splashes">Controller for splashes around the float of the fishing rod.</param>
    public static AC_Fisherman AddFisherman(this Scene scene, Vector3 stool, SplashController splashes)
    {
        var dad = scene.AddFigure<AC_Fisherman, AC_FishermanAnim>(Family.Dad, CamperAnimators.Fisherman, stool, yaw: 168);
        dad.AddFishingGear(splashes);
        return dad;
    }

    static T AddFigure<T, TAnim>(this Scene scene, Appearance appearance, AnimatorController controller, Vector3 position, float yaw)
        where T : AC_MobbiHuman, new()
        where TAnim : AC_MobbiHumanAnim, new()
    {
        var person = scene.AddCamper(appearance, controller, position, yaw);
        var human = person.Add<T>();
        human.singMark = scene.Add("Sing mark", position).Transform;
        human.head = person.AddCharacterHead();
        human.face = person.AddFaceController<MobbiHumanFace>();
        human.anim = person.Add<TAnim>();
        human.anim.animator = person.Require<Animator>();
        human.draggable = person.Add<AC_MobbiDraggable>();
        human.SnapHole = person.AddChild("Hole").Add<AC_SnapHole>();
        human.draggable.snapHole = human.SnapHole;
        human.draggable.draggingPlane = new(0, 0, CampfireScene.FrontZ);
        return human;
    }
}
