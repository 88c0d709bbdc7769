using static Mobbi.Treehouse.SortingRegion_TRSK;
using static Mobbi.Treehouse.Tottle_TRSK;

namespace Mobbi.Treehouse;

/// <summary>Creates the skaters and the rounds of the sorting game.</summary>
static class Skaters
{
    /// <summary>Adds the skater prefabs, and returns the rounds in order of difficulty, easiest first.</summary>
    public static List<Round_TRSK> AddRounds(SkateScene scene)
    {
        Tottle_TRSK mei = AddChildSkater(scene, Characters.Mei);
        Tottle_TRSK leo = AddChildSkater(scene, Characters.Leo);
        Tottle_TRSK zuri = AddChildSkater(scene, Characters.Zuri);
        Tottle_TRSK skater = AddChildSkater(scene, Characters.Skater);
        Tottle_TRSK squirrel = AddAnimalSkater(scene, "squirrel", SkaterType.Squirrel);
        Tottle_TRSK cat = AddAnimalSkater(scene, "cat", SkaterType.Cat);
        Tottle_TRSK pug = AddAnimalSkater(scene, "pug", SkaterType.Pug);
        Tottle_TRSK duck = AddAnimalSkater(scene, "duck", SkaterType.Duck);
        return
        [
            CreateRound(left: (RegionColor.Blue, 1), right: (RegionColor.Red, 1), mei, pug),
            CreateRound(left: (RegionColor.Yellow, 2), right: (RegionColor.Blue, 1), leo, duck, skater),
            CreateRound(left: (RegionColor.Red, 2), right: (RegionColor.Green, 2), cat, zuri, squirrel, mei),
            CreateRound(left: (RegionColor.Green, 1), right: (RegionColor.Yellow, 3), skater, pug, leo, duck),
            CreateRound(left: (RegionColor.Blue, 3), right: (RegionColor.Yellow, 2), zuri, squirrel, cat, mei, pug),
            CreateRound(left: (RegionColor.Red, 3), right: (RegionColor.Blue, 3), leo, duck, skater, cat, zuri, squirrel),
        ];
    }

    /// <summary>Creates a round from the colour of each deck, the number of skaters that belong there, and the skater prefabs.</summary>
    static Round_TRSK CreateRound((RegionColor Colour, int Count) left, (RegionColor Colour, int Count) right,
        params Tottle_TRSK[] skaters) => new(left.Colour, left.Count, right.Colour, right.Count, skaters);

    static Tottle_TRSK AddChildSkater(SkateScene scene, Appearance appearance) =>
        AddSkater(scene.Add(Toy.Person(appearance)), SkaterType.Kid, SkaterAnimators.Child);

    static Tottle_TRSK AddAnimalSkater(SkateScene scene, string species, SkaterType type) =>
        AddSkater(scene.Add(Toy.AnimalFigure(species), scale: AnimalSize.GetScaleForHeight(species, 2.5f)), type, SkaterAnimators.Animal);

    static Tottle_TRSK AddSkater(SceneObject body, SkaterType type, AnimatorController animatorController)
    {
        float size = 1 / body.Transform.LocalScale.Y;
        var board = body.AddChild("Board", default, new(0, 0, 0), size);
        var deck = board.AddPart("Deck", SkateModels.Board);
        board.AddPart("Wheels", SkateModels.Wheels);
        body.Require<Animator>().Controller = animatorController;
        SubScene.MakeTemplate(body);
        return body.AddFigure<Tottle_TRSK>(skater =>
        {
            skater.skaterType = type;
            skater.dragHengHeight = 0;
            skater.animationHelper = body.AddChild("Helper").Transform;
            skater.skateboard = body.Add<SortingMaterial_TRSK>(paint => paint.materials = [deck.Require<ModelRenderer>()]);
        });
    }
}
