using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.NumberTrain;

using static Joint;

/// <summary>Adds the riders, the carriers and the cat, with their animations.</summary>
static class People
{
    /// <summary>Half the width of a figure that sits on the train, in units.</summary>
    const float HalfWidth = .3f;

    /// <summary>Height of a figure that sits on the train, in units.</summary>
    const float Height = 1.1f;

    /// <summary>Animation of a rider who hangs from two balloons.</summary>
    static readonly Clip hanging = Clip.Loop("HangingOnBalloons", 2, static (pose, t) =>
    {
        pose.TurnBoth(ArmRight, x: -158, z: 8);
        pose.Turn(Root, z: 5 * Swing(t, .5f));
        pose.Turn(LegRight, x: 26 * Swing(t, 1));
        pose.Turn(LegLeft, x: -26 * Swing(t, 1));
        pose.Turn(Head, x: -16, z: 5 * Swing(t, .5f, .1f));
        pose.Face = Face.Excited;
    });

    /// <summary>Animation of a rider who hugs a present.</summary>
    static readonly Clip hugging = Clip.Once("Hugging", 1.8f, static (pose, t) =>
    {
        float close = Keys(t, 0, 0, .25f, 1.1f, .4f, 1, 1.5f, 1, 1.8f, 0);
        float sway = close * Swing(t, 1.4f);
        FigureClips.Embrace(pose, 5 * sway);
        pose.Turn(Body, z: 9 * sway);
        pose.Turn(Head, x: 10 * close, z: -13 * sway);
        pose.Squash(Root, .06f * MathF.Abs(sway));
        pose.Face = Face.Pleased;
    });

    static readonly AnimatorController personController = AnimalMoves.Person
        .WithAliases("PickUpBlock = LiftUpItem", "PutDownBlock = PutDownItem", "isHoldingBlock = isHoldingItem", "EatCake = Eat",
            "NegativeReact = Negative")
        .With("Rider",
        [
            .. AnimalMoves.Gesture("CatReunite", hugging),
            While("isHangingOnBalloons", hanging),
            // Waves with the left hand while the right hand holds a balloon.
            On("Wave", FigureClips.WavingLeft, "rightArm > .1, walkSpeed < .3, !isSitting", called: "Wave"),
        ])
        .With(ArmClips.RightArm("rightArm") with { Weight = 1, WeightParameter = "rightArm" })
        .With(ArmClips.LeftArm("leftArm") with { Weight = 1, WeightParameter = "leftArm" });

    static readonly AnimatorController catController = AnimalMoves.Animal.WithAliases("TapReact = Tap", "NegativeReact = Sad");

    /// <summary>Adds a rider to the scene.</summary>
    /// <param name="depth">Z coordinate at which the rider stands. Riders below -1.5 enter from the left, the others from the
    /// right.</param>
    public static TrainKid AddKid(this Scene scene, Appearance appearance, float depth)
    {
        var body = AddPerson(scene, appearance);
        var crumbs = body.WithCrumbs();
        return body.WithCharacter<TrainKid>(kid =>
        {
            kid.PolygonCollider2d = SilhouetteOf(body);
            kid.zPos = depth;
            kid.laughClip = Sound.Clip("vo_character_laugh");
            kid.pickUpBrickParent = body.Require(Hold.BothHands).Transform;
            kid.balloonParentRightHand = AddBalloonParent(Hold.RightHand);
            kid.balloonParentLeftHand = AddBalloonParent(Hold.LeftHand);
            kid.donutParticles = crumbs;
            kid.marvelClip = Sound.Clip("vo_character_wow");
            kid.fartClip = Sound.Clip("fart_small");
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
        return body.WithCharacter<FitWoman>(woman =>
        {
            woman.station = station;
            // The stack of bricks is held at a distance, so that the woman is visible behind it.
            woman.brickHoldingParent = body.Require(Hold.BothHands).AddChild("Tower", new(0, 0, .35f)).Transform;
            woman.walkMaxSpeed = 2.4f;
        });
    }

    /// <summary>Adds the cat, which waits behind the camera until it is needed.</summary>
    public static SceneObject AddCat(this Scene scene)
    {
        var body = scene.Add(Toy.Animal("tabby"), new(0, 0, -60)).PassThrough();
        body.Require<Animator>().Controller = catController;
        body.WithCharacter<TrainCat>(cat =>
        {
            cat.polygonCollider2d = SilhouetteOf(body);
            cat.happyClips = [Sound.Clip("cat_meow_happy"), Sound.Clip("cat_purr")];
            cat.unhappyClips = [Sound.Clip("cat_meow_sad")];
        });
        return body;
    }

    static SceneObject AddPerson(Scene scene, Appearance appearance)
    {
        // People wait behind the camera until they are needed.
        var body = scene.Add(Toy.RoundPerson(appearance), new(0, 0, -60), 180).PassThrough();
        body.Require<Animator>().Controller = personController;
        return body;
    }

    static Silhouette SilhouetteOf(SceneObject body) => body.Add<Silhouette>(static silhouette =>
        silhouette.Corners = [new(-HalfWidth, .06f), new(HalfWidth, .06f), new(HalfWidth, Height), new(-HalfWidth, Height)]);

    static SoundClip[] GetVoices(params string[] words) => Array.ConvertAll(words, static word => Sound.Clip($"vo_character_{word}"));
}
