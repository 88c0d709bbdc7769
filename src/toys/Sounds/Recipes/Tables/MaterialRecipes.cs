using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for bricks, paper and springs.</summary>
static class MaterialRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("un+click unclick", Loudness: -27, BrickSounds.Unclick),
        new("click+-crab clickselect connect snap", Loudness: -27, BrickSounds.Click),
        new("brick+drop bricks *bricksdrop bins+drop", Loudness: -27, BrickSounds.Drop),
        new("cloth+movement", Loudness: -31, ClothSounds.Cloth) { SharedSound = "cloth" },
        new("movement part+drag", Loudness: -32, BrickSounds.Slide),
        new("switch traffic+-cone light lights", Loudness: -27, ButtonSounds.Switch),
        new("button press select panel", Loudness: -27, ButtonSounds.Press),
        new("footstep* walk run", Loudness: -38, CollisionSounds.Step) { BackgroundVolume = .4f },
        new("creak stool", Loudness: -31, LidSounds.Creak),
        new("rocks boulder stone ruler", Loudness: -28, KnockSounds.Rocks),
        new("page", Loudness: -30, PaperSounds.Page),
        new("card photo clipboard map jigsaw+solution paper", Loudness: -30, PaperSounds.Card) { PrefersAnimalVoice = true },
        new("bucket", Loudness: -29, MetalSounds.Bucket),
        new("pot tin", Loudness: -29, MetalSounds.Pot),
        new("cone", Loudness: -28, SqueakSounds.Cone),
        new("slide *slide buttslide", Loudness: -28, SlideSounds.Slide),
        new("ball bounce lollipop", Loudness: -27, BounceSounds.Ball),
        new("swing seesaw", Loudness: -30, SqueakSounds.Swing),
        new("squeak*+-bat squeaker", Loudness: -30, SqueakSounds.Squeak),
        new("jump hop leap", Loudness: -28, BounceSounds.Jump),
        new("fall falling tumble float+down", Loudness: -28, SlideSounds.Fall),
        new("float balloons flyup", Loudness: -28, SlideSounds.Rise),
        new("inflate", Loudness: -28, BalloonSounds.Inflate),
        new("shake", Loudness: -31, FlockSounds.Wings) { SharedSound = "wings" },
        new("cloth towel raincoat hat boots", Loudness: -31, ClothSounds.Cloth),
        new("rustle leaves bush hay vegetables tree grass plants", Loudness: -31, RustleSounds.Rustle),
        new("bump collide colide hit doink crash bonk", Loudness: -27, CollisionSounds.Bump),
        new("land landing drop impact thud stomp", Loudness: -27, CollisionSounds.Land),
        new("swish swipe transition transistion *transition transtition throw update change pizza+new jigsaw+new sweep changing "
            + "incidental whoosh swoosh fly flying zoom",
            Loudness: -30, SlideSounds.Swish) { PrefersAnimalVoice = true },
        new("open close shut bin bin1 bin2 bin3 dispenser", Loudness: -28, DoorSounds.Door) { SharedSound = "door" },
        new("appear appears spawn reveal show pickup pick comein moon sun",
            Loudness: -28, MagicSounds.Appear) { PrefersAnimalVoice = true },
        new("flower flowers plant", Loudness: -28, MagicSounds.Grow) { SharedSound = "grow" },
        new("tap ontap touch", Loudness: -27, TapSounds.Tap) { PrefersAnimalVoice = true },
        Voice("kiss", loudness: -28, BodySounds.Kiss),
        new("pop popout items slots mobbi", Loudness: -27, TapSounds.Pop) { PrefersAnimalVoice = true },

        new("metal", Loudness: -27, MetalSounds.Metal) { SharedSound = "metal_knock" },
        new("cup plate", Loudness: -28, GlassSounds.Cup) { SharedSound = "cup_knock" },
    ];
}
