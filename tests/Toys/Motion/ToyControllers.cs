using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests;

static class ToyControllers
{
    /// <summary>Animator controllers of people, animals and objects, by name.</summary>
    public static readonly Dictionary<string, AnimatorController> byName = new AnimatorController[]
    {
        FigureControllers.Figure, FigureControllers.Flier, FigureControllers.InBed, FigureControllers.Quadruped,
        AnimalControllers.Animal, AnimalControllers.Person, AnimalControllers.Rabbit,
        ObjectControllers.Default, ObjectControllers.NextArrow, ObjectControllers.Sun, ObjectControllers.Balloon,
        ObjectControllers.MazePiece, ObjectControllers.ChargePanel,
    }.ToDictionary(controller => controller.Name);
}
