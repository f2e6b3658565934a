/*
 * Replaces, for the tests in this namespace, the step in which xunit calls the test method. An
 * attribute names a discoverer, the discoverer makes a test case, and the case's RunAsync starts a
 * runner whose CreateTestRunner returns a FrameTestRunner. The Invoker in there hands the thread
 * to GameLoop just before the body of an EngineTest starts, and puts the former context back
 * afterwards. Facts and theories need parallel chains because xunit has separate base classes for
 * them; both meet again in FrameTestRunner. A link that falls back to its base class would bring
 * back xunit's own call without any error.
 */
using System.Reflection;
using GameEngine;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace Tests;

// The runner gives a test's body a synchronisation context of its own and waits for all that it started. A game's
// tasks may wait for ever, so the body runs on the frame's context instead, as the game does. These attributes take
// the place of the library's own within this namespace; the classes below only lead to the one line that matters.

[XunitTestCaseDiscoverer("Tests.FrameFactDiscoverer", "Tests")]
public sealed class FactAttribute : Xunit.FactAttribute;

/// <summary>
/// The discoverer is given as two strings, its full type name and its assembly, so renaming the
/// class, the namespace or the assembly breaks the link without a compile error.
/// </summary>
[XunitTestCaseDiscoverer("Tests.FrameTheoryDiscoverer", "Tests")]
public sealed class TheoryAttribute : Xunit.TheoryAttribute;

public sealed class FrameFactDiscoverer(IMessageSink log) : FactDiscoverer(log)
{
    protected override IXunitTestCase CreateTestCase(ITestFrameworkDiscoveryOptions options, ITestMethod method, IAttributeInfo fact) =>
        new FrameTestCase(DiagnosticMessageSink, options.MethodDisplayOrDefault(), options.MethodDisplayOptionsOrDefault(), method);
}

public sealed class FrameTheoryDiscoverer(IMessageSink log) : TheoryDiscoverer(log)
{
    /// <summary>
    /// Called for a data row that xunit has read during discovery. The row becomes the arguments of
    /// a case of its own, so it is listed and run separately.
    /// </summary>
    protected override IEnumerable<IXunitTestCase> CreateTestCasesForDataRow(ITestFrameworkDiscoveryOptions options,
        ITestMethod method, IAttributeInfo theory, object[] row) =>
        [new FrameTestCase(DiagnosticMessageSink, options.MethodDisplayOrDefault(), options.MethodDisplayOptionsOrDefault(), method, row)];

    /// <summary>
    /// Called when the rows are not split up during discovery, for instance because their data
    /// can't be serialised. One case then stands for the whole theory, and its runner reads the
    /// rows at run time.
    /// </summary>
    protected override IEnumerable<IXunitTestCase> CreateTestCasesForTheory(ITestFrameworkDiscoveryOptions options,
        ITestMethod method, IAttributeInfo theory) =>
        [new FrameTheoryTestCase(DiagnosticMessageSink, options.MethodDisplayOrDefault(), options.MethodDisplayOptionsOrDefault(), method)];
}

public sealed class FrameTestCase : XunitTestCase
{
    /// <summary>
    /// xunit creates a case through this constructor when it deserialises one, and fills it in
    /// afterwards. The attribute turns a direct call into a compile error, while reflection still
    /// gets through.
    /// </summary>
    [Obsolete("Called when a test case is read back.", error: true)]
    public FrameTestCase() { }

    public FrameTestCase(IMessageSink log, TestMethodDisplay display, TestMethodDisplayOptions options,
        ITestMethod method, object[]? arguments = null)
        : base(log, display, options, method, arguments) { }

    /// <summary>
    /// The base class would start a plain XunitTestCaseRunner here. The arguments are null for a
    /// fact, and the data row for a case that stands for one row of a theory.
    /// </summary>
    public override Task<RunSummary> RunAsync(IMessageSink log, IMessageBus bus, object[] constructorArguments,
        ExceptionAggregator errors, CancellationTokenSource cancel) =>
        new CaseRunner(this, DisplayName, SkipReason, constructorArguments, TestMethodArguments, bus, errors, cancel).RunAsync();

    sealed class CaseRunner(IXunitTestCase test, string name, string skip, object[] constructorArguments, object[] arguments,
        IMessageBus bus, ExceptionAggregator errors, CancellationTokenSource cancel)
        : XunitTestCaseRunner(test, name, skip, constructorArguments, arguments, bus, errors, cancel)
    {
        protected override XunitTestRunner CreateTestRunner(ITest test, IMessageBus bus, Type testClass, object[] constructorArguments,
            MethodInfo method, object[] arguments, string skip, IReadOnlyList<BeforeAfterTestAttribute> around, ExceptionAggregator errors,
            CancellationTokenSource cancel) =>
            new FrameTestRunner(test, bus, testClass, constructorArguments, method, arguments, skip, around, errors, cancel);
    }
}

public sealed class FrameTheoryTestCase : XunitTheoryTestCase
{
    [Obsolete("Called when a test case is read back.", error: true)]
    public FrameTheoryTestCase() { }

    public FrameTheoryTestCase(IMessageSink log, TestMethodDisplay display, TestMethodDisplayOptions options, ITestMethod method)
        : base(log, display, options, method) { }

    public override Task<RunSummary> RunAsync(IMessageSink log, IMessageBus bus, object[] constructorArguments,
        ExceptionAggregator errors, CancellationTokenSource cancel) =>
        new TheoryRunner(this, DisplayName, SkipReason, constructorArguments, log, bus, errors, cancel).RunAsync();

    /// <summary>
    /// The base class reads the rows and asks CreateTestRunner for a runner for each, so this one
    /// override covers the whole theory.
    /// </summary>
    sealed class TheoryRunner(IXunitTestCase test, string name, string skip, object[] constructorArguments, IMessageSink log,
        IMessageBus bus, ExceptionAggregator errors, CancellationTokenSource cancel)
        : XunitTheoryTestCaseRunner(test, name, skip, constructorArguments, log, bus, errors, cancel)
    {
        protected override XunitTestRunner CreateTestRunner(ITest test, IMessageBus bus, Type testClass, object[] constructorArguments,
            MethodInfo method, object[] arguments, string skip, IReadOnlyList<BeforeAfterTestAttribute> around, ExceptionAggregator errors,
            CancellationTokenSource cancel) =>
            new FrameTestRunner(test, bus, testClass, constructorArguments, method, arguments, skip, around, errors, cancel);
    }
}

sealed class FrameTestRunner(ITest test, IMessageBus bus, Type testClass, object[] constructorArguments, MethodInfo method,
    object[] arguments, string skip, IReadOnlyList<BeforeAfterTestAttribute> around, ExceptionAggregator errors,
    CancellationTokenSource cancel)
    : XunitTestRunner(test, bus, testClass, constructorArguments, method, arguments, skip, around, errors, cancel)
{
    protected override Task<decimal> InvokeTestMethodAsync(ExceptionAggregator errors) =>
        new Invoker(Test, MessageBus, TestClass, ConstructorArguments, TestMethod, TestMethodArguments, BeforeAfterAttributes,
            errors, CancellationTokenSource).RunAsync();

    sealed class Invoker(ITest test, IMessageBus bus, Type testClass, object[] constructorArguments, MethodInfo method, object[] arguments,
        IReadOnlyList<BeforeAfterTestAttribute> around, ExceptionAggregator errors, CancellationTokenSource cancel)
        : XunitTestInvoker(test, bus, testClass, constructorArguments, method, arguments, around, errors, cancel)
    {
        /// <summary>
        /// An async body returns its task at the first await that is not finished, so the finally
        /// block may run while the test is still going on. What follows an await goes to the
        /// context that was current at that await, not to the restored one.
        /// </summary>
        protected override object CallTestMethod(object testClassInstance)
        {
            var before = SynchronizationContext.Current;
            // Comes after the former context is read, or that would be lost. Tests of other
            // classes keep the context that xunit gave them.
            if (testClassInstance is EngineTest) GameLoop.TakeThread();
            try { return base.CallTestMethod(testClassInstance); }
            finally { SynchronizationContext.SetSynchronizationContext(before); }
        }
    }
}
