using Toybox.Toys.Thoughts;

namespace Mobbi.Cars;

/// <summary>Adds the selection panel, on which the player chooses the parts of a car.</summary>
static class SelectionPanelSetup
{
    /// <summary>Size of a slot in the selection panel, in canvas units.</summary>
    const float SlotSize = 152;

    /// <summary>Gap between neighbouring slots of the selection panel, in canvas units.</summary>
    const float SlotGap = 10;

    public static BuildACarSelectionPanel AddSelectionPanel(this UiRoot canvas)
    {
        const int SlotCount = 3;
        const float Border = 15;
        const float Width = SlotSize + 2 * Border;
        const float Height = SlotCount * SlotSize + 2 * (SlotGap + Border);
        var panel = canvas.Object.Add<BuildACarSelectionPanel>();
        var board = canvas.Rect.AddPanel("Board", Palette.Ocean, new(Width, Height), anchor: new(1, .5f));
        panel.selectionPanelGroup = board.Rect;
        // The panel is low and close to the edge, so that even a drag from the top slot to the pad goes more to the left than down.
        panel.revealedPositon = new(-138, -88);
        panel.hiddenPositon = new(300, -88);
        panel.movementCurve = new((0, 0), (.5f, .12f), (.8f, .05f), (1, 0));
        panel.wobbleCurve = new((0, 0), (.15f, .6f), (.35f, -.5f), (.55f, .3f), (.8f, -.1f), (1, 0));
        panel.menuOptions = [.. Enumerable.Range(0, SlotCount).Select(index => AddSlot(canvas, panel, board.Rect, index))];
        return panel;
    }

    /// <summary>Adds a slot for a car part to the selection panel.</summary>
    /// <param name="index">Zero-based index of the slot, from top to bottom.</param>
    static BuildACarUIElement AddSlot(UiRoot canvas, BuildACarSelectionPanel panel, UiRect board, int index)
    {
        var position = new Vector2(0, (1 - index) * (SlotSize + SlotGap));
        var plate = board.AddPanel($"Slot {index + 1}", Palette.Milk, new(SlotSize), position);
        var slot = plate.Object.Add<BuildACarUIElement>();
        slot.optionImage = plate.Rect.AddImage("Part", BubbleArt.Cloud, new(SlotSize + 20));
        slot.optionImage.ReceivesTouches = false;
        slot.canvas = canvas;
        slot.buildACarSelectionPanel = panel;
        slot.dragOutDir = BuildACarUIElement.DragOutDir.Left;
        return slot;
    }
}
