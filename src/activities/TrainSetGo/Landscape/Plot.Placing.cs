namespace Mobbi.TrainSetGo;

// The words in which a region says what stands where.
sealed partial class Plot
{
    const float Half = Railway.Stretch / 2;

    // To each side of its middle, a road from a crossing runs on to the lower edge of the picture.
    const float Road = 5;

    (float Half, float Near, float Far) kept;

    /// <summary>The middle belongs to a station: rows and strewn things stay out of it.</summary>
    public void KeepClearForStation() => kept = (21, Floor.Front, 17);

    /// <summary>The same for something that happens by the wayside.</summary>
    public void KeepClearForIncident() => kept = (15, Railway.DepthAt(Middle) - 11, 18);

    /// <summary>Z counts from the rails, as the eye follows them: the foreground is -8 to -4, behind the train begins at 4.</summary>
    public void Beside(params ReadOnlySpan<Thing> some)
    {
        foreach (var thing in some) At(thing with { Z = thing.Z + Railway.DepthAt(Middle + thing.X) });
    }

    /// <summary>Z is that of the world. What comes to stand in water swims.</summary>
    public void At(params ReadOnlySpan<Thing> some)
    {
        foreach (var thing in some) things.Add(Floor.IsWater(thing.X, thing.Z) ? thing with { Y = thing.Y + Floor.WaterLevel } : thing);
    }

    /// <summary>Just behind the ridge, which hides the foot also where it slopes.</summary>
    public void On(Hills hills, params ReadOnlySpan<(Toy Toy, float X, float Size)> some)
    {
        foreach (var (toy, x, size) in some)
        {
            float half = MathF.Min(Thing.RoomOf(toy).High.X, 3) * size * .6f,
                foot = MathF.Min(hills.HeightAt(Middle + x - half), hills.HeightAt(Middle + x + half));
            things.Add(new(toy, x, hills.Z + .3f + half, toy.IsAlive ? Between(120, 240) : Between(-12, 12), size,
                foot - .15f - half * .2f));
        }
    }

    /// <summary>So many of these along the whole ridge, one kind after the other.</summary>
    public void Wood(Hills hills, int count, float size, params ReadOnlySpan<Toy> kinds)
    {
        for (int i = 0; i < count; i++)
        {
            float x = (i + Between(.1f, .9f)) / count * Railway.Stretch - Half;
            if (!IsFree(x, hills.Z + 1, 2.5f)) continue;
            var kind = kinds[i % kinds.Length];
            On(hills, (kind, x, size * Between(.9f, 1.25f)));
            // Slim trees like company.
            if (Thing.RoomOf(kind) is { High: { X: < 1.5f, Y: > 4 } }) On(hills, (kind, x + (i % 2 * 2 - 1) * size * 2.4f, size * .75f));
        }
    }

    /// <summary>From the first to an x, beside the rails, one kind after the other.</summary>
    public void Row((float From, float To, float Step) x, float z, float size, params ReadOnlySpan<Toy> kinds)
    {
        int i = 0;
        for (float at = x.From; at <= x.To; at += x.Step)
            if (!IsKept(at, Railway.DepthAt(Middle + at) + z)) Beside(new Thing(kinds[i++ % kinds.Length], at, z, Size: size));
    }

    /// <summary>Sections that share their posts and bend with the rails.</summary>
    public void Fence(float from, float to, float z, Colour? colour = null)
    {
        for (float x = from + Grid.Tile / 2; x < to; x += Grid.Tile)
            Beside(new Thing(Toy.Fence(colour, lastPost: x + Grid.Tile >= to), x, z, Trackbed.YawAt(Middle + x)));
    }

    /// <summary>Small things before the rails, too low to hide a wheel: clumps near the eye, and single ones along the ballast.</summary>
    public void Foreground(params ReadOnlySpan<Toy> kinds)
    {
        const int Clumps = 18;
        Strew(7, (-9.3f, -8.5f), .85f, Atlas.RegionOf(Stretch).Verge);
        for (int i = 0; i < Clumps; i++)
        {
            float x = (i + Between(.2f, .8f)) / Clumps * Railway.Stretch - Half, z = Railway.DepthAt(Middle + x) + Between(-8.9f, -6.4f);
            if (!HasRoom(x, z, 2.5f)) continue;
            for (int k = 0; k < 3; k++)
                At(new Thing(kinds[(i + k) % kinds.Length], x + (k - 1) * .8f, z + k % 2 * .5f, Between(-25, 25),
                    k == 1 ? 1.05f : Between(.7f, .9f)));
        }
        Strew(22, (-5.4f, -3.9f), .58f, kinds);
        Nearest(Atlas.RegionOf(Stretch).Verge, kinds[0]);
    }

    /// <summary>Where only a square screen looks.</summary>
    public void Nearest(params ReadOnlySpan<Toy> kinds) => Strew(14, (-13.6f, -12.2f), .75f, kinds);

    /// <summary>Large things at the back of the floor.</summary>
    public void Background(int count, params ReadOnlySpan<Toy> kinds)
    {
        for (int i = 0; i < count; i++)
        {
            float x = (i + Between(.15f, .85f)) / count * Railway.Stretch - Half, z = Between(22.5f, 24.5f);
            if (Floor.IsBare(x, z) && IsFree(x, z, 4)) At(new Thing(kinds[i % kinds.Length], x, z, Between(-25, 25), Between(.85f, 1.2f)));
        }
    }

    /// <summary>Up to so many all along the stretch, wherever there is room. Z counts from the rails.</summary>
    public void Strew(int count, (float Near, float Far) depth, float size, params ReadOnlySpan<Toy> kinds)
    {
        for (int i = 0; i < count; i++)
        {
            float x = (i + Between(0, 1)) / count * Railway.Stretch - Half,
                z = Railway.DepthAt(Middle + x) + Between(depth.Near, depth.Far);
            if (HasRoom(x, z, 2.2f)) At(new Thing(kinds[i % kinds.Length], x, z, Between(-25, 25), size * Between(.85f, 1.2f)));
        }
    }

    bool IsKept(float x, float z) => MathF.Abs(x) < (z > kept.Near ? kept.Half : MathF.Min(kept.Half, Road)) && z < kept.Far;

    // One before the other, things need more room than side by side, or they hide each other.
    bool HasRoom(float x, float z, float room) =>
        !IsKept(x, z) && Floor.IsBare(x - 1, z) && Floor.IsBare(x + 1, z) && IsFree(x, z, room, deep: 1.5f);

    bool IsFree(float x, float z, float room, float deep = 1) =>
        !things.Exists(other => new Vector2(x - other.X, (z - other.Z) / deep).Length() < room);

    float Between(float least, float most) => float.Lerp(least, most, dice.NextSingle());
}
