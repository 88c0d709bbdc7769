namespace Mobbi.TrainSetGo;

/// <summary>Adds the portable toilet at the train station, with its swing doors and flush chain.</summary>
static class ToiletSetup
{
    /// <summary>Adds the portable toilet to the station. The toilet bowl is scaled down to fit below the on-screen arrow button.</summary>
    /// <param name="queue">Positions of the queue in front of the toilet.</param>
    public static Toilet_PSTP AddToilet(this StationGround ground, Vector3 position, IEnumerable<Vector3> queue)
    {
        const float Scale = .85f;
        var cabin = ground.Add(StationStopShapes.Cabin, position);
        var bowl = ground.Add(Toy.Toilet(Palette.Honey), position, scale: Scale);
        bowl.Require<Animator>().SetBool("IsOpen", true);
        var chain = ground.Add(StationStopShapes.Chain, position + new Vector3(-2, 3.5f, .8f));
        var toilet = cabin.Add<Toilet_PSTP>(toilet =>
        {
            toilet.door = AddDoor(ground, toilet, position.Add(z: -StationStopShapes.DoorDistance));
            AddToiletPoints(ground, toilet, position + new Vector3(0, .98f * Scale, -.15f), position);
            toilet.toiletObstacle = cabin.Add<AgentObstacle>(obstacle => obstacle.radius = 1.6f);
            toilet.waterSplash = AddWaterSplash(ground, position + new Vector3(0, .8f, -.2f));
            toilet.queuePositions.AddRange(queue.Select(place => ground.AddPoint("Toilet queue position", place)));
        });
        AddFlushing(toilet, bowl, chain);
        return toilet;
    }

    static void AddToiletPoints(StationGround ground, Toilet_PSTP toilet, Vector3 seatPosition, Vector3 position)
    {
        toilet.toiletPoint = ground.AddPoint("Toilet seat", seatPosition, yaw: 180).Add<ToiletAttachPoint>(seat => seat.toilet = toilet);
        toilet.doorstep = ground.AddPoint("Doorstep", position + new Vector3(-1.2f, 0, -3));
        toilet.exitPoint = ground.AddPoint("Toilet exit", position + new Vector3(.6f, 0, -2.6f));
    }

    static void AddFlushing(Toilet_PSTP toilet, SceneObject bowl, SceneObject chain)
    {
        bowl.AddTapResponse(sound: "").Tapped += toilet.PlayWaterSplash;
        var chainResponse = chain.AddTapResponse(sound: "sfx_chain_click");
        chainResponse.Tapped += toilet.PlayWaterSplash;
        chainResponse.Tapped += () => toilet.RunCoroutine(toilet.toiletPoint.OpenAndCloseQuickly());
    }

    static ParticleSystem AddWaterSplash(StationGround ground, Vector3 position)
    {
        var splash = ground.Add(ParticleEffect.Splash, position).Require<ParticleSystem>();
        splash.Speed = (4.5f, 7);
        splash.Lifetime = (.9f, 1.3f);
        return splash;
    }

    static ToiletDoor AddDoor(StationGround ground, Toilet_PSTP toilet, Vector3 position)
    {
        var door = ground.Object.AddChild("Toilet door", position);
        // The collider leaves a gap above the door, through which the toilet can be touched.
        door.WithBoxCollider(new(3.2f, 2, .3f), new(0, 1, 0));
        return door.Add<ToiletDoor>(swing =>
        {
            swing.toilet = toilet;
            swing.swingingTransform = AddHinge(side: -1);
            swing.otherLeaf = AddHinge(side: 1);
            swing.openRotation = new(0, 135, 0);
            swing.autoCloseTime = 1;
        });

        Transform AddHinge(float side)
        {
            var hinge = door.AddChild("Hinge", new(side * StationStopShapes.DoorwayHalfWidth, 0, -.2f)).Transform;
            StationStopShapes.DoorLeaf.Instantiate(hinge, yaw: side > 0 ? 180 : 0);
            return hinge;
        }
    }
}
