using Quillmark.AssetValidation;
using Quillmark.Device;

namespace Toybox.Core.Tests;

public sealed class SceneValidatorTests : IDisposable
{
    sealed class ValidatableComponent : Component, IValidatable
    {
        public string[] errors = [];
        public bool isValid;

        public bool IsValid(out string[] errorMessages)
        {
            errorMessages = errors;
            return isValid;
        }
    }

    sealed class TestScene(Action<TestScene> build) : Scene
    {
        protected override void Build() => build(this);
    }

    readonly LogRecorder log = new();

    public SceneValidatorTests()
    {
        World.Start();
        AppInfo.IsDevelopment = true;
    }

    public void Dispose() => AppInfo.IsDevelopment = false;

    [Fact]
    public void All_scenes_are_validated_including_inactive_objects()
    {
        Scenes.Open(new TestScene(static scene =>
        {
            scene.Add<ValidatableComponent>(name: "Fine").isValid = true;
            scene.Add<RuntimeSceneValidator>();
        }));
        World.Step();
        Assert.Empty(log.Lines);

        Scenes.Open(new TestScene(static scene =>
        {
            var invalid = scene.Add<ValidatableComponent>(name: "Duck");
            invalid.errors = ["No beak", "No feet"];
            invalid.Object.IsActive = false;
        }));
        string[] expectedLines =
        [
            "<b>Duck:ValidatableComponent</b> has 2 error(s):\nNo beak\nNo feet\n",
            "<color=#FF6666>SCENE CONFIG IS INVALID!</color> 1 error(s), see above logs above for details",
        ];
        Assert.Equal(expectedLines, log.Lines);
    }

    [Fact]
    public void Validator_exists_only_once_and_only_in_development()
    {
        var first = new SceneObject(name: "First").Add<RuntimeSceneValidator>();
        var second = new SceneObject(name: "Second").Add<RuntimeSceneValidator>();
        World.Step();
        Assert.True(first.IsAlive);
        Assert.False(second.IsAlive);

        AppInfo.IsDevelopment = false;
        World.Start();
        first = new SceneObject(name: "First").Add<RuntimeSceneValidator>();
        World.Step();
        Assert.False(first.IsAlive);
        Assert.Equal("RuntimeSceneValidator should not be used outside of the editor", Assert.Single(log.Lines));
    }
}
