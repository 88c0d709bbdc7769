using Quillmark.AssetValidation;
using Quillmark.Device;

namespace Toybox.Core.Tests;

public sealed class SceneValidatorTests : IDisposable
{
    sealed class Picky : Component, IValidatable
    {
        public string[] errors = [];
        public bool isValid;

        public bool IsValid(out string[] errorMessages)
        {
            errorMessages = errors;
            return isValid;
        }
    }

    sealed class Room(Action<Room> furnish) : Scene
    {
        protected override void Build() => furnish(this);
    }

    readonly List<string> lines = [];

    public SceneValidatorTests()
    {
        World.Start();
        AppInfo.IsDevelopment = true;
        Log.LineWritten += AddLine;
    }

    public void Dispose()
    {
        AppInfo.IsDevelopment = false;
        Log.LineWritten -= AddLine;
    }

    void AddLine(Log.Line line) => lines.Add(line.Text);

    [Fact]
    public void Each_scene_is_checked_with_those_who_sleep()
    {
        Scenes.Open(new Room(room =>
        {
            room.Add<Picky>(name: "Fine").isValid = true;
            room.Add<RuntimeSceneValidator>();
        }));
        World.Step();
        Assert.Empty(lines);
        Scenes.Open(new Room(room =>
        {
            var picky = room.Add<Picky>(name: "Duck");
            picky.errors = ["No beak", "No feet"];
            picky.Object.IsActive = false;
        }));
        Assert.Equal(
            ["<b>Duck:Picky</b> has 2 error(s):\nNo beak\nNo feet\n",
                "<color=#FF6666>SCENE CONFIG IS INVALID!</color> 1 error(s), see above logs above for details"], lines);
    }

    [Fact]
    public void There_is_one_validator_and_none_for_players()
    {
        var first = new SceneObject("First").Add<RuntimeSceneValidator>();
        var second = new SceneObject("Second").Add<RuntimeSceneValidator>();
        World.Step();
        Assert.True(first.IsAlive);
        Assert.False(second.IsAlive);

        AppInfo.IsDevelopment = false;
        World.Start();
        first = new SceneObject("First").Add<RuntimeSceneValidator>();
        World.Step();
        Assert.False(first.IsAlive);
        Assert.Equal("RuntimeSceneValidator should not be used outside of the editor", Assert.Single(lines));
    }
}
