using Xunit.Sdk;
using Xunit.v3;

[assembly: Xunit.TestCollectionOrderer(typeof(Velmor.Tests.OrderByName))]
[assembly: Xunit.TestMethodOrderer(typeof(Velmor.Tests.OrderByName))]
[assembly: Xunit.TestCaseOrderer(typeof(Velmor.Tests.OrderByName))]

namespace Velmor.Tests;

/// <summary>The same order on every machine. By itself it depends on the folder, and a test that leans on an earlier one then fails only elsewhere.</summary>
sealed class OrderByName : ITestCollectionOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections) where T : ITestCollection =>
        [.. collections.OrderBy(collection => collection.TestCollectionDisplayName, StringComparer.Ordinal)];

    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> methods) where T : notnull, ITestMethod =>
        [.. methods.OrderBy(method => method?.MethodName, StringComparer.Ordinal)];

    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> cases) where T : notnull, ITestCase =>
        [.. cases.OrderBy(test => test.TestCaseDisplayName, StringComparer.Ordinal)];
}
