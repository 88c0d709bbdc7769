using Toybox.Toys.Household;
using static Mobbi.FestiveFun.Tottle_SING;

namespace Mobbi.FestiveFun;

/// <summary>Adds the choir in three rows on the snowy steps.</summary>
sealed class ChoirSetup(CarolScene scene)
{
    readonly List<Tottle_SING> choir = [];

    /// <summary>Adds all choir members, and returns them.</summary>
    public List<Tottle_SING> AddChoir()
    {
        // The singers are added from the back row, in which the adults stand, to the front. Each figure is visible between the figures in
        // front.
        var bellRinger = AddSinger(Characters.Grandmother, CarolMusic.TubularBells, place: -1.5f, row: 2, FigAnimation.PlayJingleBells);
        AddSinger(Characters.Amara, CarolMusic.Adult2, place: -.5f, row: 2);
        AddSinger(Characters.Singh, CarolMusic.Adult3, place: .5f, row: 2);
        AddSinger(Characters.Grandfather, CarolMusic.Adult1, place: 1.5f, row: 2);
        AddSinger(Characters.Leo, CarolMusic.Child1, place: -1, row: 1);
        AddSinger(Characters.Mei, CarolMusic.Child2, place: 0, row: 1);
        AddSinger(Characters.Otto, CarolMusic.Child3, place: 1, row: 1);
        var jingleRinger = AddSinger(Characters.Zimma, CarolMusic.JingleBells, place: -1.5f, row: 0, FigAnimation.PlayJingleBells);
        var zuri = AddSinger(Characters.Zuri, CarolMusic.Duet, place: -.5f, row: 0);
        var tom = AddSinger(Characters.Tom, CarolMusic.Duet, place: .5f, row: 0);
        zuri.connectedFigs = [tom];
        tom.connectedFigs = [zuri];
        // The guitarist stands at the end of the row, where there is space for the neck of the guitar.
        var guitarist = AddSinger(Characters.Layla, CarolMusic.Guitar, place: 1.5f, row: 0, FigAnimation.PlayGuitar);

        AddBell(bellRinger);
        AddBell(jingleRinger);
        AddGuitar(guitarist);
        return choir;
    }

    /// <summary>Adds a choir member.</summary>
    /// <param name="place">Position in the row, in places from the centre. Negative to the left.</param>
    /// <param name="row">Zero-based index of the row, from front to back.</param>
    Tottle_SING AddSinger(Appearance appearance, CarolPart part, float place, int row, FigAnimation animation = FigAnimation.Sing)
    {
        const float Spacing = 2.95f;
        var dressed = appearance with { Neckwear = Neckwear.Scarf, NeckwearColour = row % 2 == 0 ? Palette.Poppy : Palette.Leaf };
        float y = CarolToys.FirstStepHeight + row * CarolToys.StepHeight;
        Vector3 position = new(CarolScene.ChoirX + place * Spacing, y, (row + .4f) * CarolToys.StepDepth);
        var singer = scene.AddFigure<Tottle_SING>(dressed, position, SubScene.FacingCamera + 7 * place, scale: 1.45f);
        singer.IsDraggable = false;
        singer.figAnimation = animation;
        singer.stems = [part.Loop, part.OneShot];
        singer.playVFX = [AddNotes(position)];
        choir.Add(singer);
        return singer;
    }

    // Adds the particle effect for the musical notes that rise above a singing figure.
    SceneObject AddNotes(Vector3 position)
    {
        var notes = scene.Add(Radios.Notes, position.Add(y: 4.2f, z: -1.2f), scale: 1.4f);
        var particles = notes.Require<ParticleSystem>();
        particles.PlaysOnStart = true;
        particles.Rate = 1.1f;
        // Brighter than the default colours, which are barely visible against the tree and the night sky.
        particles.StartColourChoices = [Palette.Honey, Palette.Milk, Palette.Blossom, Palette.Lime];
        notes.IsActive = false;
        return notes;
    }

    // Adds a bell that a singer holds by its handle.
    void AddBell(Tottle_SING ringer)
    {
        var hand = ringer.Object.Require(HoldSockets.RightHand).Transform;
        scene.Add(Toy.Bell(Palette.Poppy), new(0, -1.1f, 0), scale: 1.1f, parent: hand).DisableColliders();
    }

    void AddGuitar(Tottle_SING guitarist)
    {
        const float Scale = 1.2f;
        var belly = guitarist.Object.Require(HoldSockets.Belly).Transform;
        var guitar = scene.Add(Toy.Guitar(), parent: belly, scale: Scale).DisableColliders().Transform;
        guitar.LocalRotation = Quaternion.Inverse(Angle.Euler(0, 180, -90));
        // The body of the guitar is centred in front of the figure's belly, close enough for the right hand to strum the strings.
        guitar.LocalPosition = new Vector3(.1f, .1f, 0) - Vector3.Transform(new(0, .47f * Scale, 0), guitar.LocalRotation);
    }
}
