using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>3D model of a police car's body, with a roof in the colour of its trim and a star on each side.</summary>
static class PatrolCar
{
    public static Model Create(Colour body, Colour trim)
    {
        return CreateBody().WithSideViewDetails(mesh =>
        {
            mesh.AddSteeringWheel(.62f, 1.3f);
            mesh.DrawOnBothSides(-.05f, .45f, width: 1.98f, DrawStar);
            mesh.ForBothSides(.62f, z => DrawHeadlight(mesh, z));
        });

        Model CreateBody()
        {
            var hull = CreateStandingBox(back: -2.4f, front: 2.42f, height: .98f, cornerRadius: .4f);
            var cabin = CreateStandingBox(back: -1.75f, front: 1.05f, height: 2.75f, cornerRadius: .55f, halfWidth: .94f);
            var sideWindow = CreateSideWindow(back: -.95f, front: .72f, bottom: .95f, top: 2.4f, cornerRadius: .4f);
            var shape = hull.UnionWith(.3f, cabin).CutAtDeck().CutWindows(sideWindow, CreateWindscreenOpening(.5f, 1.12f, top: 2.3f));
            var roof = Sdf.Above(2.42f);
            var belt = Sdf.Box(9, .2f, 9, cornerRadius: .02f).At(0, .45f, 0);
            return ShapeMesher.Build(shape, body.WithGloss(1), [new(roof, trim.WithGloss(1)), new(belt, trim.WithGloss(1))]);
        }

        static void DrawStar(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .36f), thickness: .1f, edgeRadius: .04f);
        }

        static void DrawHeadlight(MeshBuilder mesh, float z)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(2.2f, .62f, z), new Vector3(.24f, .24f, .26f), detail: 5);
            mesh.Paint = Palette.Milk.Unlit();
            mesh.AddSphere(new(2.34f, .62f, z), new Vector3(.14f, .18f, .2f), detail: 4);
        }
    }
}
