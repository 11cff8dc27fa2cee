/*
 * Checks that classes registered under a name can be used through member names given as text.
 * HelperClass stands for the class itself and Helper for its instance, which is passed around as a
 * NativeObject.
 */
using Engine.Platform;

namespace Engine.Tests.Platform;

public sealed class NativeClassesTests
{
    private readonly NativeClasses classes = new();

    public NativeClassesTests() => classes.Register("kit.Helper", new HelperClass());

    [Fact]
    public void Members_are_called_by_name()
    {
        // The lower-case "getInstance" has to find the method GetInstance.
        var helper = classes["kit.Helper"].Call<NativeObject>("getInstance");
        helper.Call("setOwner", classes["kit.Helper"].Get<NativeObject>("currentActivity"));

        // "activity" arrives only if the NativeObject given to setOwner was unwrapped to the
        // string it holds.
        Assert.Equal("activity: 3", helper.Call<string>("describe", 3));
    }

    [Fact]
    public void An_error_of_the_native_side_reaches_the_caller_as_it_is() =>
        Assert.Throws<InvalidOperationException>(() => classes["kit.Helper"].Call("fail"));

    private sealed class HelperClass
    {
        private readonly Helper instance = new();

        public string CurrentActivity => "activity";

        public Helper GetInstance() => instance;

        public void Fail() => throw new InvalidOperationException("Out of order");
    }

    private sealed class Helper
    {
        private string owner = "";

        public void SetOwner(string newOwner) => owner = newOwner;

        public string Describe(int number) => $"{owner}: {number}";
    }
}
