namespace Mobbi.HomeSweetHome;

/// <summary>Builds the nursery, with two kids in their beds.</summary>
sealed class Nursery(SubScene scene, SceneController_GBTB home)
{
    AgentBounds? playArea;

    public void Build()
    {
        scene.Add(Toy.RoundRug(Palette.Plum, Palette.Blossom), new(-1.6f, .01f, -.9f), scale: 1.5f).DisableColliders();
        var sisterBed = new Vector3(-3.25f, 0, 1.25f);
        var brotherBed = new Vector3(.1f, 0, 1.25f);
        home.kid1 = AddChild(Family.WithPyjamas(Family.Daughter, Palette.Honey, Badge.Moon), sisterBed, yaw: 14, Palette.Poppy, "Sister");
        home.bed1Jump = scene.AddMarker("Sister bed jump point", sisterBed with { Z = -.6f });
        home.kid2 = AddChild(Family.WithPyjamas(Family.Son, Palette.Lagoon, Badge.Star), brotherBed, yaw: 166, Palette.Lagoon, "Brother");
        home.bed2Jump = scene.AddMarker("Brother bed jump point", brotherBed with { Z = -.6f });
        home.starlight = scene.AddNightLight();
        AddReadingCorner();
        home.lullaby = scene.AddMarker("Singing position", new(1.7f, 0, .35f));
    }

    /// <summary>Adds a bed with a kid in it.</summary>
    /// <param name="quilt">Colour of the quilt.</param>
    Child_GBTB AddChild(Appearance appearance, Vector3 position, float yaw, Colour quilt, string name)
    {
        const float BedSize = .68f;
        var bed = scene.Add(Toy.Bed(quilt, Palette.Honey, Palette.Milk), position, yaw, BedSize);
        bed.AddTapResponse(sound: "sfx_boing_small");
        // The offset prevents the hair from clipping through the headboard, and the toes from clipping through the quilt.
        var pillow = bed.Require("Sleeper").Transform.Position + bed.Transform.DirectionToWorld(new(.12f, -.06f, 0));
        float facing = yaw + 90;
        var child = scene.AddFigure<Child_GBTB>(appearance, pillow, facing, configure: kid =>
        {
            kid.bed = scene.AddAttachPoint<AttachPoint>($"{name} bed", pillow, facing);
            kid.snoreParticles = scene.AddBurst(Snoring.SleepLetters, pillow.Add(y: .6f), home.Transform, scale: .5f);
            kid.zDraggingPlane = BedtimeLayout.DragZ;
            kid.xBoundry = BedtimeLayout.DragRangeX;
            kid.mattressHeight = BedSize * 1.14f;
        });
        child.Object.Name = name;
        child.Object.MakeCollidersTriggers();
        child.Object.AddFaceCollider();
        child.Require<Animator>().Controller = FigureControllers.InBed;
        playArea ??= scene.AddAgentBounds(new(-1.5f, 0, BedtimeLayout.DragZ + .2f), width: 5, depth: .5f);
        child.Object.AddCollisionAvoidance<FigureCollisionHandler>(playArea);
        return child;
    }

    void AddReadingCorner()
    {
        scene.Add(Toy.Armchair(Palette.Plum.Mix(Palette.Night, .2f), Palette.Blossom), new(-1.58f, 0, .55f), scale: .9f)
            .AddTapResponse(sound: "sfx_boing_small");
        home.couch = scene.AddAttachPoint<AttachPoint>("Reading seat", new(-1.58f, .4f, .45f));
        home.couchJump = scene.AddMarker("Reading seat jump point", new(-1.58f, 0, -1.1f));
    }
}
