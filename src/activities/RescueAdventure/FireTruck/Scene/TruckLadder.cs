namespace Mobbi.RescueAdventure;

/// <summary>Ladder on the deck of the fire engine, which the player can raise.</summary>
static class TruckLadder
{
    /// <summary>X coordinate of the ladder's pivot on the fire engine, in toy units.</summary>
    const float PivotX = -5.9f;

    const float Length = 10.2f;

    static readonly Model model = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.5f));
        mesh.ForBothSides(.55f, z => mesh.AddBox(Length / 2, 0, z, new(Length, .34f, .22f), edgeRadius: .09f));
        for (float rungX = .7f; rungX < Length; rungX += .82f)
            mesh.AddBox(rungX, 0, 0, new(.18f, .18f, 1.1f), edgeRadius: .07f, steps: 1);
        mesh.SetPaint(TruckColours.Red).AddBox(Length, 0, 0, new(.35f, .6f, 1.5f), edgeRadius: .12f);
        mesh.SetPaint(TruckColours.Navy).AddSphere(Vector3.Zero, radius: .42f, detail: 6);
    });

    /// <summary>Adds the ladder to the deck of the fire engine.</summary>
    public static void AddTruckLadder(this SubScene scene)
    {
        float length = Length * scene.ToyScale;
        var ladder = scene.Add("Ladder", new(PivotX * scene.ToyScale, TruckBody.DeckHeight * scene.ToyScale + .3f, .72f));
        ladder.AddChild("Rungs", scale: scene.ToyScale).WithModel(model);
        ladder.WithBoxCollider(new(length, .7f, .6f), new(length / 2, 0, 0));
        ladder.Add<LadderPivot>(pivot => pivot.creak = ladder.AddSoundLoop(scene.FindSound("crank_loop")));
    }
}
