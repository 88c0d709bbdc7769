namespace Mobbi.PlayHouse;

/// <summary>Decides which family members cook, stand in the kitchen area or sit at the dinner table.</summary>
sealed class FamilyPlaces(KitchenController room)
{
    /// <summary>
    /// Position of each character relative to the kids' spot in the kitchen area, in the order of
    /// <see cref="KitchenController.KitchenCharacters"/>.
    /// </summary>
    static readonly Vector3[] standOffsets = [default, new(1.25f, 0, -1.3f), new(-1.3f, 0, -1.1f), new(-2.6f, 0, -1.3f)];

    KitchenCharacter[] Family => room.KitchenCharacters;

    IEnumerable<KitchenCharacter> Adults => Family.Where(static character => !character.IsChild);

    DinnerTableActivity Table => room.dinnerTableActivity;

    Vector3 CookPosition => room.kitchenFloorMark1.Position;

    /// <summary>Places all family members at their initial positions. A random adult starts at the cooker.</summary>
    /// <param name="areChildrenSeated">Whether the kids start at the table instead of in the kitchen area.</param>
    public void PlaceFamily(bool areChildrenSeated)
    {
        var cook = Adults.RandomElement();
        foreach (var character in Family)
        {
            character.AddSnapPegs(Table.SitPegs);
            if (character == cook) character.Transform.Position = CookPosition;
            else if (character.IsChild && !areChildrenSeated) character.Transform.Position = GetStandingPosition(character);
            else character.SitOn(Table.GetClosestAvailableSitPeg(Table.FloorMark.Position, character)!);
        }
    }

    Vector3 GetStandingPosition(KitchenCharacter character) =>
        room.kitchenFloorMark2.Position + standOffsets[Array.IndexOf(Family, character)];

    /// <summary>Sends the nearest adult and the kids to the kitchen area, and the other adult to the table.</summary>
    public void GatherInKitchen()
    {
        var cook = Adults.MinBy(character => Vector3.DistanceSquared(character.Transform.Position, CookPosition));
        foreach (var character in Family)
        {
            if (character == cook) character.WalkFromTo(fromPos: null, CookPosition);
            else if (character.IsChild) character.WalkFromTo(fromPos: null, GetStandingPosition(character));
            else if (character.Seat is null) character.SitBehindDinnerTable();
        }
    }

    /// <summary>Makes the whole family sit down at the table. Characters holding food serve it first.</summary>
    public void GatherAtTable()
    {
        foreach (var character in Family.Where(static character => character.Seat is null))
        {
            if (character.Food is not null) character.ServeFood();
            else character.SitBehindDinnerTable();
        }
    }

    /// <summary>Sends another character to the kitchen area to replace one who has sat down at the table.</summary>
    public void SendReplacementFor(KitchenCharacter diner)
    {
        if (FindReplacement(diner) is not { } replacement) return;
        var view = Camera.GetCameraOf(room);
        // On a wide screen, the table is visible and the replacement gets up from there. Otherwise, the replacement enters from the edge of
        // the view.
        Vector3? entrance = replacement.IsVisible ? null : view.GetRightEdge(room.kitchenFloorMark2.Position, distance: 5) with { Y = 0 };
        replacement.WalkFromTo(entrance, GetStandingPosition(replacement));
    }

    /// <summary>Returns a character who can replace a seated one in the kitchen area, or null.</summary>
    KitchenCharacter? FindReplacement(KitchenCharacter diner)
    {
        var view = Camera.GetCameraOf(room);
        return Table.CharactersSittingAtTable.Find(character => character != diner)
            ?? Array.Find(Family, character => character != diner && !character.IsVisible)
            ?? Family.Where(IsIdleAtRightEdge).MaxBy(static character => character.Transform.Position.X);

        bool IsIdleAtRightEdge(KitchenCharacter character)
        {
            const float Margin = .5f;
            if (!character.IsIdle() || character.Seat is not null) return false;
            var position = character.Transform.Position;
            return position.X >= view.GetRightEdge(position).X - Margin;
        }
    }
}
