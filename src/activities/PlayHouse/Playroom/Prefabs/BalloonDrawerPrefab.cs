using static Mobbi.PlayHouse.HouseSounds;
using static Toybox.AnimatorState;

namespace Mobbi.PlayHouse;

/// <summary>Chest with a drawer full of balloons, and the invisible walls that keep the balloons in view.</summary>
sealed class BalloonDrawerPrefab(HouseRoom scene, PlayroomController room)
{
    /// <summary>Height of the invisible ceiling for balloons, in units.</summary>
    const float CeilingHeight = 4.5f;

    static readonly Clip opening = Clip.Once("Open", seconds: 1.7f, static (pose, t) =>
        pose.Move(Joint.Root, z: .65f * Curves.InterpolateKeys(t, (0, 0), (.25f, 1.1f), (.4f, 1), (1.3f, 1), (1.7f, 0))));

    static readonly Clip wobbling =
        Clip.Once("Wobble", seconds: 1, static (pose, t) => pose.Move(Joint.Root, z: .25f * HouseCurves.Hops.Evaluate(t)));

    static readonly AnimatorController drawerController = new AnimatorController("Drawer", new AnimatorLayer("All")).With("Drawer",
        WhenTriggered("Open", opening),
        WhenTriggered("Wobble", wobbling),
        Else(ObjectClips.Resting));

    /// <summary>Adds the balloon drawer to a chest.</summary>
    public void Build(SceneObject chest)
    {
        var drawer = chest.AddDrawer(new(0, 1.15f, -.38f), Palette.Honey).Object;
        var balloonDrawer = chest.WithBoxCollider(new(1.1f, 1.7f, .8f), new(0, .85f, 0)).Add<PlayroomBalloonDraw>();
        room.balloonDrawer = balloonDrawer;
        balloonDrawer.room = room;
        balloonDrawer.drawAnimator = drawer.AddAnimator(drawerController);
        balloonDrawer.spawnPoint = chest.AddChild("Balloon spawn point", new(0, 1.5f, -.8f)).Transform;
        balloonDrawer.balloonColours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Lime, Palette.Blossom, Palette.Plum];
        balloonDrawer.drawOpenClip = GetClip("drawer");
        balloonDrawer.balloon = BalloonPrefab.AddTo(scene, room, maxHeight: CeilingHeight - .5f);
        AddInvisibleWalls();
    }

    /// <summary>Adds invisible walls that keep the balloons in view and away from the buttons.</summary>
    void AddInvisibleWalls()
    {
        scene.Add("Ceiling").WithBoxCollider(new(20, 2, 12), new(0, CeilingHeight + 1, -2));
        foreach (float side in (float[])[-1, 1])
            scene.Add("Side wall").WithBoxCollider(new(2, 4, 12), new(side * 5.3f - .2f, CeilingHeight - 1, -2));
    }
}
