namespace Mobbi.SchoolDays;

/// <summary>Builds the kids, the teacher and the assistance dog, who wait off-screen until the bell rings.</summary>
static class YardFigures
{
    /// <summary>Distance of the off-screen waiting positions from the centre of the yard, in units.</summary>
    const float OffscreenX = 10;

    /// <summary>Adds all figures of the schoolyard.</summary>
    /// <param name="floor">Walkable area in which the figures avoid each other.</param>
    public static void AddFigures(this SubScene scene, SceneController_BELL controller, AgentBounds floor)
    {
        // The kids in front of the whale stand close to the plane in which they are dragged. Otherwise, the player would lift them off the
        // ground while moving them sideways.
        controller.kids =
        [
            AddPerson<Tottle_BELL>(Characters.Leo, -2.7f, 1),
            AddPerson<Tottle_BELL>(Characters.Zuri, .45f, -.95f),
            AddPerson<Tottle_BELL>(Characters.Tom, -1.2f, -2.1f),
            AddPerson<Tottle_BELL>(Characters.Otto, 1.4f, -.95f),
        ];
        var ennith = AddPerson<Ennith_Tottle_BELL>(Characters.Ennith, 3.2f, -.95f);
        controller.kids.Add(ennith);
        controller.teacher = AddPerson<Teacher_BELL>(Characters.Teacher, 5.2f, .8f);

        var dog = scene.Add(Toy.AnimalFigure("assistance dog"), new(OffscreenX, 0, -1.4f)).AddFigure<AssistDog_BELL>();
        dog.Object.AddSteering(floor);
        dog.kid = ennith;
        scene.AddWaitingPoints(dog);
        ennith.assistDog = dog;

        T AddPerson<T>(Appearance appearance, float x, float z) where T : Tottle_BELL, new()
        {
            // Those who come from the right run the same distance, so that they keep apart on the way.
            float offscreenX = x < 0 ? -OffscreenX : x + OffscreenX;
            return scene.AddFigure<T>(appearance, new(offscreenX, 0, z), configure: figure =>
            {
                // In front of the see-saw, so that no figure lands inside it.
                figure.zDraggingPlane = -2;
                figure.sceneStandingPoint = scene.AddMarker($"{appearance.Name} position", new(x, 0, z));
                figure.offSceneStandingPoint = scene.AddMarker($"{appearance.Name} exit", new(offscreenX, 0, z));
                figure.Object.AddCollisionAvoidance<FigureCollisionHandler_BELL>(floor);
            });
        }
    }

    static void AddWaitingPoints(this SubScene scene, AssistDog_BELL dog)
    {
        dog.waitingPoint_Rocket = scene.AddMarker("Dog rocket position", new(-5.9f, 0, 2));
        dog.waitingPoint_Swing = scene.AddMarker("Dog swing position", new(-1.5f, 0, .9f));
        dog.waitingPoint_SeeSaw = scene.AddMarker("Dog see-saw position", new(-.7f, 0, .7f));
        dog.waitingPoint_Whale = scene.AddMarker("Dog whale position", new(4.4f, 0, .1f));
        dog.offscene = scene.AddMarker("Dog entry point", new(OffscreenX, 0, -1.4f));
    }
}
