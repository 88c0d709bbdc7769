using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.NumberTrain;

using static Joint;

/// <summary>Who rides along, who brings bricks, and how they move.</summary>
static class People
{
    /// <summary>Half the width that somebody takes who sits on the train, and the height.⧉2</summary>
    const float HalfWidth = .3f;
    const float Height = 1.1f;

    /// <summary>Both hands up, and the legs dangle.</summary>
    static readonly Clip hanging = Clip.Loop("HangingOnBalloons", 2, static (pose, t) =>
    {
        pose.TurnBoth(ArmRight, x: -158, z: 8);
        pose.Turn(Root, z: 5 * Swing(t, .5f));
        pose.Turn(LegRight, x: 26 * Swing(t, 1));
        pose.Turn(LegLeft, x: -26 * Swing(t, 1));
        pose.Turn(Head, x: -16, z: 5 * Swing(t, .5f, .1f));
        pose.Face = Face.Excited;
    });

    /// <summary>Presses it to the heart and sways with it.</summary>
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

    static readonly AnimatorController moves = AnimalMoves.Person
        .WithAliases("PickUpBlock = LiftUpItem", "PutDownBlock = PutDownItem", "isHoldingBlock = isHoldingItem", "EatCake = Eat",
            "NegativeReact = Negative")
        .With("Rider",
        [
            .. AnimalMoves.Gesture("CatReunite", hugging),
            While("isHangingOnBalloons", hanging),
            // The right hand holds up a balloon.
            On("Wave", FigureClips.WavingLeft, "rightArm > .1, walkSpeed < .3, !isSitting", called: "Wave"),
        ])
        .With(ArmClips.RightArm("rightArm") with { Weight = 1, WeightParameter = "rightArm" })
        .With(ArmClips.LeftArm("leftArm") with { Weight = 1, WeightParameter = "leftArm" });

    static readonly AnimatorController catMoves = AnimalMoves.Animal.WithAliases("TapReact = Tap", "NegativeReact = Sad");

    /// <param name="depth">How far away he stands; nearer than -1.5 he comes from the left.</param>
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
            kid.balloonParentRightHand = Fist(Hold.RightHand);
            kid.balloonParentLeftHand = Fist(Hold.LeftHand);
            kid.donutParticles = crumbs;
            kid.marvelClip = Sound.Clip("vo_character_wow");
            kid.fartClip = Sound.Clip("fart_small");
            kid.successClips = Voices("yay", "hooray");
            kid.failClips = Voices("ohno", "hmm");
            kid.o_ohClips = Voices("uh_oh");
            kid.frustratedClips = Voices("effort");
            kid.oofClips = Voices("oof");
            kid.yumyumCLips = Voices("yum");
            kid.burpClips = Voices("burp");
        });

        Transform Fist(string hand)
        {
            var fist = body.Require(hand).AddChild("Balloon");
            fist.Add<StaysUpright>();
            return fist.Transform;
        }
    }

    public static FitWoman AddCarrier(this Scene scene, Appearance appearance, BrickRowStation station)
    {
        var body = AddPerson(scene, appearance);
        return body.WithCharacter<FitWoman>(woman =>
        {
            woman.station = station;
            // Far enough in front of her that she is seen behind it.
            woman.brickHoldingParent = body.Require(Hold.BothHands).AddChild("Tower", new(0, 0, .35f)).Transform;
            woman.walkMaxSpeed = 2.4f;
        });
    }

    public static SceneObject AddCat(this Scene scene)
    {
        var body = scene.Add(Toy.Animal("tabby"), new(0, 0, -60)).PassThrough();
        body.Require<Animator>().Controller = catMoves;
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
        // Behind the viewer, until he is needed.
        var body = scene.Add(Toy.RoundPerson(appearance), new(0, 0, -60), 180).PassThrough();
        body.Require<Animator>().Controller = moves;
        return body;
    }

    static Silhouette SilhouetteOf(SceneObject body) => body.Add<Silhouette>(static side =>
        side.Corners = [new(-HalfWidth, .06f), new(HalfWidth, .06f), new(HalfWidth, Height), new(-HalfWidth, Height)]);

    static SoundClip[] Voices(params string[] words) => Array.ConvertAll(words, static word => Sound.Clip($"vo_character_{word}"));
}
