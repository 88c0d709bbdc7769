namespace Toybox.Toys.Tools;

/// <summary>Model of a clipboard with a checklist.</summary>
static class ClipboardModel
{
    /// <summary>Draws a clipboard with a checklist.</summary>
    public static void Draw(MeshBuilder mesh, Colour board)
    {
        mesh.Paint = board.WithGloss(.4f);
        mesh.AddExtruded(mesh.CreateRoundedRectangle(.1f, -.5f, 0, .5f, 1.4f), thickness: .1f, edgeRadius: .04f);
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        mesh.AddBox(0, .64f, -.045f, new(.84f, 1.14f, .05f), edgeRadius: .015f, steps: 1);
        mesh.Paint = Materials.Steel;
        mesh.AddBox(0, 1.3f, -.08f, new(.42f, .16f, .1f), edgeRadius: .04f);
        if (mesh.Level != DetailLevel.Far) DrawCheckList();

        void DrawCheckList()
        {
            Colour[] dotColours = [Palette.Leaf, Palette.Leaf, Palette.Honey, Palette.Sky];
            for (int line = 0; line < dotColours.Length; line++)
            {
                float y = 1 - line * .25f;
                mesh.Paint = dotColours[line];
                mesh.AddSphere(new(-.27f, y, -.08f), new Vector3(.065f, .065f, .025f), detail: 3);
                mesh.Paint = Palette.Night.Mix(Palette.Milk, .4f);
                mesh.AddBox(.08f, y, -.075f, new(.42f, .05f, .02f), edgeRadius: .008f, steps: 1);
            }
        }
    }
}
