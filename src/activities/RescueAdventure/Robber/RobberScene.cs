namespace Mobbi.RescueAdventure;

/// <summary>Police station sub-scene at night, with a robber in jail, a police officer, a dog and a police car.</summary>
sealed class RobberScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night;
        LookFrom(new(0, 3.75f, -9.1f), new(0, 1.32f, 0));
        SetSoundscape(tune: null, ambience: "evening");
        Add(new LandBackdrop(Pattern.Slabs(new(0xA9B0DC)), Skyline.Town(new(0x2C3A86), new(0x3A4A9A))));

        var centre = AddMarker("Middle");
        var music = AddMusic();
        var pegs = this.AddPoliceStation();
        var yard = new YardRunnerSetup(this, centre, music, pegs);
        var robber = yard.AddRunner<Robber>(Characters.Robber, new(0, 0, 0), FacingCamera, "prisoner_grumble");
        var officer = yard.AddRunner<ChasingOfficer>(Characters.PoliceOfficer, new(1.35f, 0, -.35f), yaw: 265, "officer_threat");
        var dog = AddDog(robber.jail);
        var car = this.AddPoliceCar(robber, officer);
        IntroduceCharacters(robber, officer, dog, car);

        SetUpRobber(robber);
        SetUpOfficer(officer);

        Arrived += () =>
        {
            robber.HandlePlayerReturn();
            officer.HandlePlayerReturn();
            dog.HandlePlayerReturn();
        };
        this.AddSecurityCamera();
    }

    ComedyMusicController AddMusic()
    {
        var tune = Add("Music").AddSoundLoop(FindSound("mus_chase_loop"));
        // The music starts with a rising pitch.
        tune.Pitch = ComedyMusicController.MinPitch;
        return tune.Add<ComedyMusicController>(controller => controller.aSource = tune);
    }

    PoliceDog AddDog(Jail jail)
    {
        var toy = Add(Toy.Animal("dog"), new(-2.3f, 0, -1.3f), yaw: 60, scale: 1.1f);
        toy.Require<Animator>().Controller = RescueAnimators.PoliceDog;
        return toy.AddCharacter<PoliceDog>(dog =>
        {
            dog.AddSnapPegs([jail.jailPeg]);
            dog.barkClip = FindSound("dog_bark");
            dog.moanClip = FindSound("dog_moan");
            dog.shakeClip = FindSound("dog_shake");
        });
    }

    void SetUpRobber(Robber robber)
    {
        robber.provokeClips = [FindSound("robber_taunt_01"), FindSound("robber_taunt_02"), FindSound("vo_character_laugh_man")];
        robber.runningAroundPivot = AddMarker("Running circle pivot", new(0, 0, -1.1f));
        robber.SitOn(robber.jail.jailPeg);
    }

    void SetUpOfficer(ChasingOfficer officer)
    {
        officer.threatenClips = [FindSound("officer_threat_01"), FindSound("officer_threat_02")];
        officer.headBoingClip = FindSound("boing");
        officer.donut.throwHeight = 6.4f;
        officer.chaseInteractionTapArea = AddChaseGround(officer);
    }

    /// <summary>Connects the characters and the police car, so that they can react to each other.</summary>
    static void IntroduceCharacters(Robber robber, ChasingOfficer officer, PoliceDog dog, PoliceCar car)
    {
        robber.chasingOfficer = officer;
        robber.policeDog = dog;
        robber.policeCar = car;
        officer.robber = robber;
        officer.policeCar = car;
        dog.robber = robber;
        dog.policeCar = car;
        car.robber = robber;
        car.chasingOfficer = officer;
        car.policeDog = dog;
    }

    /// <summary>Adds a touch area on the ground of the yard, which the player can tap during a chase.</summary>
    Collider AddChaseGround(ChasingOfficer officer)
    {
        var ground = Add("Chase ground", new(0, 0, -1.65f)).WithBoxCollider(new(8.6f, .04f, 3.3f));
        ground.Add<SwipeSurface>();
        ground.Add<ChaseInteractionTapArea>().officer = officer;
        return ground.Require<Collider>();
    }
}
