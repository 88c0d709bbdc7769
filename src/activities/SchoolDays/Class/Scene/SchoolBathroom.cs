namespace Mobbi.SchoolDays;

/// <summary>Builds the classroom's toilet and wash basin, and the wall picture that the camera shows during a toilet visit.</summary>
static class SchoolBathroom
{
    /// <summary>Adds the toilet with its partition, the wash basin, and the spots where figures go after a toilet visit.</summary>
    public static void AddBathroom(this SubScene scene, SceneController_CLAS controller, Vector3 position)
    {
        scene.Add("Screen", position + new Vector3(-.95f, 0, .3f)).AddRenderer(ClassroomModels.Partition).Transform.Sizing = Sizing.Toy;
        var toiletObject = scene.Add(Toy.Toilet(Palette.Sky), position);
        var basin = scene.Add(Toy.WashBasin(Palette.Milk), position + new Vector3(.82f, 0, -.4f), yaw: -12);
        basin.Add<WaterStream_CLAS>().water = scene.AddBurst(ParticleEffect.Fountain, new(0, 1.7f, .1f), basin.Transform, scale: .36f);
        var soap = scene.Add(Toy.SoapBottle(), position + new Vector3(.27f, 1.09f, .475f));

        var toilet = scene.Add<ToiletVisits>(name: "Toilet");
        controller.toilet = toilet;
        toilet.visitors = controller.figs;
        toilet.wheelChairFig = controller.wheelChairFig;
        toilet.toiletSeat = toiletObject.AddTapResponse(SFX.sd_bathroom_toilet_splash);
        toilet.soapBox = soap.AddTapResponse(SFX.default_bubbles_short);
        toilet.flushEffect = scene.AddBurst(ParticleEffect.Splash, new(0, 1.1f, -.2f), toiletObject.Transform, seconds: .5f);
        toilet.soapParticles = scene.AddBurst(ParticleEffect.Bubbles, new(0, 1, 0), soap.Transform, seconds: 1);
        toilet.toiletAttachPoint = scene.AddAttachPoint<AttachPoint>("Toilet seat", position + new Vector3(0, .5f, -.1f));
        toilet.wheelChairToiletSpot = scene.AddWheelchairPlace("Wheelchair toilet position", position.Add(z: -1), yaw: 0);
        scene.AddToiletPicture(toilet);
        scene.AddPlacesBesideToilet([.. controller.figs, controller.wheelChairFig]);
    }

    /// <summary>Adds the wall picture that the camera shows during a toilet visit, with particle effects in front of it.</summary>
    static void AddToiletPicture(this SubScene scene, ToiletVisits toilet)
    {
        // The picture is high enough for the toilet to be off the screen while the camera shows the picture.
        var picture = scene.Add(Toy.Picture(), new(3.6f, 3.3f, ClassScene.WallZ - .1f), scale: 1.3f);
        toilet.cameraToiletTransform = picture.AddTapResponse(sound: "sfx_wood_knock").Transform;
        var effectMarker = scene.AddMarker("Signs", new(4.05f, 3, ClassScene.WallZ - .8f));
        toilet.steps =
        [
            new(SFX.sd_bathroom_pee_oneshot, scene.AddBurst(Radios.Notes, default, effectMarker, scale: .3f, seconds: 1.6f)),
            new(SFX.sd_bathroom_toilet_flush, scene.AddBurst(ParticleEffect.Splash, default, effectMarker, scale: .7f, seconds: 1)),
            new(SFX.sd_bathroom_sink_sequence, scene.AddBurst(ParticleEffect.Bubbles, default, effectMarker, scale: .35f, seconds: 1.8f)),
        ];
    }

    static void AddPlacesBesideToilet(this SubScene scene, Tottle_CLAS[] visitors)
    {
        for (int i = 0; i < visitors.Length; i++)
        {
            Vector3 position = new(2.2f + .6f * i, 0, -1.2f);
            // Every second figure stands further back, where the player sees it between those in front.
            if (i % 2 == 1) position += new Vector3(.4f, 0, 1.8f);
            visitors[i].toiletJumpPoint = scene.AddAttachPoint<AttachPoint>("Toilet jump point", position, yaw: 195, isSeat: false);
        }
    }
}
