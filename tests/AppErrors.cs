using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using Kivo.Logger;
using Xunit.v3;

[assembly: Testing.AppErrors]

namespace Testing;

/// <summary>Fails a test in which the app writes an error to its own log, unless the test says <see cref="MayLogAttribute"/>.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
internal sealed class AppErrorsAttribute : BeforeAfterTestAttribute
{
    private static readonly ConcurrentQueue<(string? Test, string Text)> Errors = new();

    public override void After(MethodInfo methodUnderTest, IXunitTest test)
    {
        var expected = methodUnderTest.GetCustomAttribute<MayLogAttribute>()?.Texts ?? [];
        var unexpected = Errors.Where(error => error.Test == test.UniqueID && !expected.Any(error.Text.Contains)).Select(error => error.Text).Distinct().ToList();
        Errors.Clear();
        if (unexpected.Count > 0)
            Assert.Fail($"The app has logged errors. If they are meant, name them with [MayLog]:\n{string.Join('\n', unexpected)}");
    }

    /// <summary>Every app that ends takes all outputs of the log with it.</summary>
    [ModuleInitializer]
    internal static void Listen()
    {
        var listener = new Listener();
        LogManager.AddAppender(listener);
        App.Ended += () => LogManager.AddAppender(listener);
    }

    private sealed class Listener : ILogAppender
    {
        public LogLevel LevelFilter { get; set; } = LogLevel.ERROR;

        public void Print(ILogMessage message)
        {
            if (message.Level >= LevelFilter)
                Errors.Enqueue((TestContext.Current.Test?.UniqueID, $"{message.ClassName}: {message.Text} {message.Exception?.Message}"));
        }
    }
}

/// <summary>The errors that a test provokes, each by a piece of its text or by the class that writes it.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class MayLogAttribute(params string[] texts) : Attribute
{
    public string[] Texts => texts;
}
