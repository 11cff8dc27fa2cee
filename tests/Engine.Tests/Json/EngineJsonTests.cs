/*
 * Writes a sample Record to JSON and reads partial and broken texts into it, to fix which members
 * take part and what a failed read leaves behind.
 */
using System.Numerics;
using Engine.Json;
using Newtonsoft.Json;

namespace Engine.Tests.Json;

public class EngineJsonTests
{
    /// <summary>
    /// The marked private field of Base comes first; the property Name and the NonSerialized field
    /// are missing, and the enum is a number.
    /// </summary>
    [Fact]
    public void OnlyPublicAndMarkedFieldsAreWritten_ThoseOfTheBaseFirst() =>
        Assert.Equal("""{"_id":7,"day":2,"place":{"x":1.0,"y":2.0},"numbers":[1],"inner":{"first":1,"second":2}}""", EngineJson.ToJson(new Record()));

    /// <summary>
    /// Missing keys keep their values, even inside "inner". The list is replaced, not extended, and
    /// "Name" is ignored like an unknown key.
    /// </summary>
    [Fact]
    public void ReadingIntoARecordChangesOnlyTheKeysPresent()
    {
        var record = new Record { day = DayOfWeek.Friday };

        EngineJson.FromJsonOverwrite("""{"_id":8,"numbers":[5],"inner":{"second":9},"Name":"new","unknown":1}""", record);

        Assert.Equal((8, DayOfWeek.Friday, 1, 9, "old"), (record.Id, record.day, record.inner.first, record.inner.second, record.Name));
        Assert.Equal([5], record.numbers);
    }

    /// <summary>
    /// "_id" is complete before the break, yet stays 7.
    /// </summary>
    [Fact]
    public void ATextThatBreaksOffChangesNothing()
    {
        var record = new Record();

        Assert.ThrowsAny<JsonException>(() => EngineJson.FromJsonOverwrite("""{"_id":8,"numbers":[5""", record));

        Assert.Equal(7, record.Id);
    }

    public class Base
    {
        [Serialized] private readonly int _id = 7;

        public int Id => _id;
    }

    public sealed class Record : Base
    {
        public DayOfWeek day = DayOfWeek.Tuesday;
        public Vector2 place = new(1, 2);
        public List<int> numbers = [1];
        public Inner inner = new();
        [NonSerialized] public int passing;

        public string Name { get; set; } = "old";
    }

    public sealed class Inner
    {
        public int first = 1;
        public int second = 2;
    }
}
