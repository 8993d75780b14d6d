using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

[assembly: TestFramework("Karvex.LocalServer.Tests.SharedRun", "LocalServer.Tests")]

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Tests of one program run one after the other. Several programs that are started with the same folder in
/// <see cref="FolderVariable"/> share the work: each takes the next class that none has taken, the largest first, so that they end together.
/// </summary>
public sealed class SharedRun(IMessageSink log) : XunitTestFramework(log)
{
    private const string FolderVariable = "KARVEX_SHARED_TEST_RUN";

    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assembly) =>
        new Executor(assembly, SourceInformationProvider, DiagnosticMessageSink);

    private sealed class Executor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink log)
        : XunitTestFrameworkExecutor(assembly, sources, log)
    {
        protected override async void RunTestCases(IEnumerable<IXunitTestCase> cases, IMessageSink results, ITestFrameworkExecutionOptions options)
        {
            using var share = new Share(TestAssembly, cases, DiagnosticMessageSink, results, options);
            await share.RunAsync();
        }
    }

    private sealed class Share : XunitTestAssemblyRunner
    {
        private readonly string? folder = Environment.GetEnvironmentVariable(FolderVariable);

        public Share(
            ITestAssembly assembly, IEnumerable<IXunitTestCase> cases, IMessageSink log, IMessageSink results, ITestFrameworkExecutionOptions options)
            : base(assembly, cases, log, results, options) => TestCollectionOrderer = new LargestFirst(TestCases);

        protected override Task<RunSummary> RunTestCollectionAsync(
            IMessageBus bus, ITestCollection collection, IEnumerable<IXunitTestCase> cases, CancellationTokenSource stop) =>
            folder == null || TryTake(Path.Combine(folder, collection.DisplayName.Split(' ')[^1]))
                ? base.RunTestCollectionAsync(bus, collection, cases, stop)
                : Task.FromResult(new RunSummary());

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

    private sealed class LargestFirst(IEnumerable<IXunitTestCase> cases) : ITestCollectionOrderer
    {
        private readonly ILookup<Guid, IXunitTestCase> cases = cases.ToLookup(static one => one.TestMethod.TestClass.TestCollection.UniqueID);

        public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> collections) =>
            collections.OrderByDescending(one => cases[one.UniqueID].Count());
    }
}
