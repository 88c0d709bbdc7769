using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.NumberTrain;

using static Joint;
using static JointPair;

/// <summary>Adds the riders, the women who carry bricks, and the cat, with their animations.</summary>
static class CharacterSetup
{
    /// <summary>Half the width of a seated figure on the train, in units.</summary>
    const float HalfWidth = .3f;

    /// <summary>Height of a seated figure on the train, from the seat to the top of the head, in units.</summary>
    const float Height = 1.1f;

    /// <summary>Animation clip of a rider hanging from two balloons.</summary>
    static readonly Clip hanging = Clip.Loop("HangingOnBalloons", seconds: 2, static (pose, t) =>
    {
        pose.RotatePair(Arms, x: -158, z: 8);
        pose.Rotate(Root, z: 5 * SineWave(t, .5f));
        pose.Rotate(LegRight, x: 26 * SineWave(t, 1));
        pose.Rotate(LegLeft, x: -26 * SineWave(t, 1));
        pose.Rotate(Head, x: -16, z: 5 * SineWave(t, .5f, phase: .1f));
        pose.Face = Face.Excited;
    });

    /// <summary>Animation clip of a rider hugging a present.</summary>
    static readonly Clip hugging = Clip.Once("Hugging", seconds: 1.8f, static (pose, t) =>
    {
        float close = InterpolateKeys(t, (0, 0), (.25f, 1.1f), (.4f, 1), (1.5f, 1), (1.8f, 0));
        float sway = close * SineWave(t, 1.4f);
        FigureClips.Embrace(pose, 5 * sway);
        pose.Rotate(Body, z: 9 * sway);
        pose.Rotate(Head, x: 10 * close, z: -13 * sway);
        pose.Squash(Root, .06f * MathF.Abs(sway));
        pose.Face = Face.Pleased;
    });

    static readonly AnimatorController personController = AnimalControllers.Person
        .WithAliases("PickUpBlock = LiftUpItem", "PutDownBlock = PutDownItem", "isHoldingBlock = isHoldingItem", "EatCake = Eat",
            "NegativeReact = Negative")
        .With("Rider",
        [
            .. PersonGestures.CreateGesture("CatReunite", hugging),
            While("isHangingOnBalloons", hanging),
            // Waves with the left hand while the right hand holds a balloon.
            WhenTriggered("Wave", WavingClips.WavingLeft, condition: "rightArm > .1, walkSpeed < .3, !isSitting", name: "Wave"),
        ])
        .With(ArmClips.CreateRightArmLayer("rightArm") with { Weight = 1, WeightParameter = "rightArm" })
        .With(ArmClips.CreateLeftArmLayer("leftArm") with { Weight = 1, WeightParameter = "leftArm" });

    static readonly AnimatorController catController = AnimalControllers.Animal.WithAliases("TapReact = Tap", "NegativeReact = Sad");

    /// <summary>Adds a rider to the scene.</summary>
    /// <param name="depth">Z coordinate of the rider's standing position. Riders with a value below -1.5 enter from the left, all others
    /// from the right.</param>
    public static TrainKid AddKid(this Scene scene, Appearance appearance, float depth)
    {
        var body = AddPerson(scene, appearance);
        var crumbs = body.AddCrumbs();
        return body.AddCharacter<TrainKid>(kid =>
        {
            kid.PolygonCollider2d = AddSilhouette(body);
            kid.zPos = depth;
            kid.laughClip = Sound.GetClip("vo_character_laugh");
            kid.pickUpBrickParent = body.Require(HoldSockets.BothHands).Transform;
            kid.balloonParentRightHand = AddBalloonParent(HoldSockets.RightHand);
            kid.balloonParentLeftHand = AddBalloonParent(HoldSockets.LeftHand);
            kid.donutParticles = crumbs;
            kid.marvelClip = Sound.GetClip("vo_character_wow");
            kid.fartClip = Sound.GetClip("fart_small");
            kid.successClips = GetVoices("yay", "hooray");
            kid.failClips = GetVoices("ohno", "hmm");
            kid.o_ohClips = GetVoices("uh_oh");
            kid.frustratedClips = GetVoices("effort");
            kid.oofClips = GetVoices("oof");
            kid.yumyumCLips = GetVoices("yum");
            kid.burpClips = GetVoices("burp");
        });

        Transform AddBalloonParent(string hand)
        {
            var balloonParent = body.Require(hand).AddChild("Balloon");
            balloonParent.Add<StaysUpright>();
            return balloonParent.Transform;
        }
    }

    /// <summary>Adds a woman who carries the bricks for a station.</summary>
    public static FitWoman AddCarrier(this Scene scene, Appearance appearance, BrickRowStation station)
    {
        var body = AddPerson(scene, appearance);
        return body.AddCharacter<FitWoman>(woman =>
        {
            woman.station = station;
            // The stack of bricks is held at a distance, so that the woman is visible behind it.
            woman.brickHoldingParent = body.Require(HoldSockets.BothHands).AddChild("Tower", new(0, 0, .35f)).Transform;
            woman.walkMaxSpeed = 2.4f;
        });
    }

    /// <summary>Adds the cat, which waits off-screen behind the camera until it is needed.</summary>
    public static SceneObject AddCat(this Scene scene)
    {
        var body = scene.Add(Toy.Animal("tabby"), new(0, 0, -60)).MakeCollidersTriggers();
        body.Require<Animator>().Controller = catController;
        body.AddCharacter<TrainCat>(cat =>
        {
            cat.polygonCollider2d = AddSilhouette(body);
            cat.happyClips = [Sound.GetClip("cat_meow_happy"), Sound.GetClip("cat_purr")];
            cat.unhappyClips = [Sound.GetClip("cat_meow_sad")];
        });
        return body;
    }

    static SceneObject AddPerson(Scene scene, Appearance appearance)
    {
        // People wait behind the camera until they are needed.
        var body = scene.Add(Toy.RoundPerson(appearance), new(0, 0, -60), yaw: 180).MakeCollidersTriggers();
        body.Require<Animator>().Controller = personController;
        return body;
    }

    static Silhouette AddSilhouette(SceneObject body) => body.Add<Silhouette>(static silhouette =>
        silhouette.Corners = [new(-HalfWidth, .06f), new(HalfWidth, .06f), new(HalfWidth, Height), new(-HalfWidth, Height)]);

    static SoundClip[] GetVoices(params string[] words) => Array.ConvertAll(words, static word => Sound.GetClip($"vo_character_{word}"));
}
