namespace Mobbi.NumberTrain;

/// <summary>Adds the parts shared by the engine and the carriages: base plates, seats and wheelsets.</summary>
static class VehicleParts
{
    /// <summary>
    /// Adds a parent object for the 3D models of the engine or a carriage. Rotated to suit models made in side view, with the x axis
    /// pointing forwards.
    /// </summary>
    public static SceneObject AddSideParent(this SceneObject vehicle) => vehicle.AddChild("Side", default, new(0, 90, 0));

    /// <summary>Returns the x coordinates of a row of pegs, centred on x = 0.</summary>
    public static IEnumerable<float> GetPegPositions(int count) =>
        Enumerable.Range(0, count).Select(i => (i - (count - 1) / 2f) * Grid.PegSpacing);

    /// <summary>
    /// Adds a base plate with pegs for the player's bricks. The plate ignores touches, so that dragging it moves the train.
    /// </summary>
    public static KiroBrick AddPlate(this SceneObject side, string name, Model model, Vector3 position, int pegCount)
    {
        var plate = side.AddPart(name, model, position);
        return plate.Add<KiroBrick>(brick =>
        {
            brick.isBase = true;
            brick.Interactable = false;
            brick.pegs = [.. GetPegPositions(pegCount).Select(x => plate.AddChild("Peg", new(x, Grid.LayerHeight, 0)).Transform)];
            brick.polygonCollider2d = plate.AddBrickSilhouette(pegCount, Grid.LayerHeight);
        });
    }

    /// <summary>Adds a brick's silhouette, slightly smaller than the brick so that neighbouring bricks do not overlap.</summary>
    public static Silhouette AddBrickSilhouette(this SceneObject brick, int pegCount, float height)
    {
        const float Bottom = .03f;
        float top = height - Bottom;
        float halfWidth = pegCount * Grid.PegSpacing / 2 - .04f;
        return brick.Add<Silhouette>(silhouette => silhouette.Corners =
            [new(halfWidth, Bottom), new(halfWidth, top), new(-halfWidth, top), new(-halfWidth, Bottom)]);
    }

    /// <summary>Adds a seat for a rider or the cat.</summary>
    public static BaseSnapPeg AddSeat(this SceneObject parent, string name, Vector3 position) =>
        parent.AddChild(name, position, new(0, 180, 0)).Add<BaseSnapPeg>(static seat => seat.IsSitPegForHuman = true);

    /// <summary>Adds the wheelsets of the engine or a carriage at the given x coordinates.</summary>
    public static Transform[] AddAxles(this SceneObject vehicle, Carriage carriage, params float[] positions)
    {
        SceneObject[] axles =
            [.. positions.Select(x => vehicle.AddPart("Wheels", Undercarriage.Wheels, new(0, Undercarriage.WheelRadius, -x)))];
        carriage.rims = [.. axles.Select(static axle => axle.Require<ModelRenderer>())];
        foreach (var rim in carriage.rims) rim.Colour = Palette.Poppy;
        return [.. axles.Select(static axle => axle.Transform)];
    }
}
