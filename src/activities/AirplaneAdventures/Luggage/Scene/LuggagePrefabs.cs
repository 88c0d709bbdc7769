using Toybox.Toys.Effects;
using ColorChoice = Mobbi.AirplaneAdventures.LoadsOfLuggageController.ColorChoice;

namespace Mobbi.AirplaneAdventures;

/// <summary>Builder for the prefabs of all luggage: bags, balls and teapots in each colour, and animals.</summary>
sealed class LuggagePrefabs(Scene scene, LoadsOfLuggageController game)
{
    /// <summary>Adds the prefabs of all luggage of one colour: the bags, two balls and a teapot.</summary>
    public LuggageTemplates AddLuggage(ColorChoice colour)
    {
        var bouncingBall = AddBouncingBall(colour);
        var rollingBall = AddRollingBall(colour);
        var teapot = AddTeapot(colour);
        var bags = Array.ConvertAll(LuggageModels.Bags, bag => AddPiece<Luggage>(colour, bag).Piece);
        return new(Suitcase: bags[0], Variants: [.. bags[1..], bouncingBall, rollingBall, teapot]);
    }

    public SceneObject[] AddAnimals() =>
    [
        AddAnimal("puppy", voice: "VO_Animal"),
        AddAnimal("cat", voice: "VO_Cat"),
        AddAnimal("piglet", voice: "VO_Pig"),
        AddAnimal("penguin", voice: "VO_Penguin"),
    ];

    SceneObject AddBouncingBall(ColorChoice colour)
    {
        var (ball, _) = AddPiece<BouncingBallLuggage>(colour, LuggageModels.DottedBall, new(0, LuggageModels.BallRadius, 0));
        ball.Require<Collider>().Bounciness = .6f;
        return ball;
    }

    SceneObject AddRollingBall(ColorChoice colour)
    {
        var (ball, model) = AddPiece<Luggage>(colour, LuggageModels.StripedBall, new(0, LuggageModels.BallRadius, 0));
        var rolling = ball.Add<RollBall>();
        rolling.parentLuggae = ball.Require<Luggage>();
        rolling.ballObject = model;
        rolling.rotationAxis = -Vector3.UnitZ;
        return ball;
    }

    SceneObject AddTeapot(ColorChoice colour)
    {
        var (teapot, model) = AddPiece<Luggage>(colour, LuggageModels.Teapot);
        var pouring = teapot.Add<TeaPotLuggage>();
        pouring.parentLuggage = teapot.Require<Luggage>();
        pouring.teapotObject = model;
        var tea = scene.Add(ParticleEffect.Rain, new(1.25f, 1.3f, 0), parent: model).Require<ParticleSystem>();
        pouring.pouringWater = tea;
        tea.Shape = EmissionShape.Cone(10);
        tea.Size = (.25f, .35f);
        tea.Rate = 0;
        return teapot;
    }

    SceneObject AddAnimal(string species, string voice)
    {
        var figure = scene.Add(Toy.Animal(species));
        var luggage = figure.MakeLuggage<Luggage>(game);
        var animal = figure.AddCharacter<AnimalLuggage>();
        animal.luggage = luggage;
        animal.tapAudioID = voice;
        return figure;
    }

    (SceneObject Piece, Transform Model) AddPiece<T>(ColorChoice colour, Model model, Vector3 position = default) where T : Luggage, new()
    {
        var piece = scene.Add($"{colour} luggage");
        piece.Transform.Sizing = Sizing.Toy;
        piece.AddTouchArea(new(1.3f, 2.2f, 2.1f), new(0, 1.1f, 0)).IsTrigger = false;
        var renderer = piece.AddChild("Look", position, new(0, 270, 0)).AddRenderer(model);
        renderer.Colour = LuggageColours.Choices[(int)colour];
        var luggage = piece.MakeLuggage<T>(game);
        luggage.colorChoice = colour;
        luggage.movement.wobble = piece.Add<LuggageWobble>(wobble => wobble.game = game);
        return (piece, renderer.Transform);
    }
}
