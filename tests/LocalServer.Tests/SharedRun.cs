using System.Reflection;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestFramework(typeof(Karvex.LocalServer.Tests.SharedRun))]

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Runs the tests of a process one after another. Several processes that are started with the same folder in <see cref="FolderVariable"/> share the
/// work: each takes the next class that no other process has taken. The largest classes come first, so that all processes end at about the same time.
/// </summary>
public sealed class SharedRun : XunitTestFramework
{
    private const string FolderVariable = "KARVEX_SHARED_TEST_RUN";

    protected override ITestFrameworkExecutor CreateExecutor(Assembly assembly) => new Executor(new XunitTestAssembly(assembly, configFilePath: null));

    private sealed class Executor(IXunitTestAssembly assembly) : XunitTestFrameworkExecutor(assembly)
    {
        public override async ValueTask RunTestCases(
            IReadOnlyCollection<IXunitTestCase> cases, IMessageSink results, ITestFrameworkExecutionOptions options, CancellationToken stop) =>
            await new Share().Run(TestAssembly, cases, results, options, stop);
    }

    private sealed class Share : XunitTestAssemblyRunner
    {
        private readonly string? folder = Environment.GetEnvironmentVariable(FolderVariable);

        protected override List<(IXunitTestCollection Collection, List<IXunitTestCase> TestCases)> OrderTestCollections(
            XunitTestAssemblyRunnerContext context) =>
            [.. base.OrderTestCollections(context).OrderByDescending(static one => one.TestCases.Count)];

        protected override ValueTask<RunSummary> RunTestCollection(
            XunitTestAssemblyRunnerContext context, IXunitTestCollection collection, IReadOnlyCollection<IXunitTestCase> cases) =>
            folder == null || TryTake(Path.Combine(folder, collection.UniqueID))
                ? base.RunTestCollection(context, collection, cases)
                : new(new RunSummary());

        private static bool TryTake(string mark)
        {
            try
            {
                new FileStream(mark, FileMode.CreateNew).Dispose();
                return true;
            }
            catch (IOException) when (File.Exists(mark))
            {
                return false;
            }
        }
    }
}
