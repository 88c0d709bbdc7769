namespace Mobbi.RecycleAndGo;

/// <summary>Extension method that adds a conveyor belt with attach points for rubbish bags.</summary>
static class BeltSetup
{
    const int SectionCount = 11;

    public static SO_Conveyer AddBelt(this SubScene scene, string name, Vector3 position, bool moveRight)
    {
        var beltObject = scene.AddToyRoot(name, position);
        beltObject.AddRenderer(ConveyorBeltModels.Rails);
        return beltObject.Add<SO_Conveyer>(belt =>
        {
            belt.moveRight = moveRight;
            belt.sectionLength = ConveyorBeltModels.SectionLength;
            belt.beltSpeed = 2;
            for (int i = 0; i < SectionCount; i++)
            {
                var section = beltObject.AddPart($"Section {i + 1}", ConveyorBeltModels.Slats);
                belt.beltSections.Add(section.Transform);
                belt.points.Add(AddSlot(section, ConveyorBeltModels.SectionLength / 4));
                belt.points.Add(AddSlot(section, -ConveyorBeltModels.SectionLength / 4));
            }
        });

        static BeltSlot AddSlot(SceneObject section, float x)
        {
            var slotObject = section.AddChild("Place", new(x, .02f, 0), new(0, SubScene.FacingCamera, 0));
            return slotObject.Add<BeltSlot>(static slot => slot.snapDistance = .07f);
        }
    }
}
