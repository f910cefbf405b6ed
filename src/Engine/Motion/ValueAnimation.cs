/*
 * Reads the start value once Animation begins it, then sends start and eased progress through the
 * course and writes the result at each moment shown.
 */
using System.Numerics;

namespace Pemko.Engine.Motion;

/// <summary>Leads one property of one object or component along a course.</summary>
class ValueAnimation<T> : Animation where T : class
{
    readonly T target;
    readonly Property<T> property;
    readonly Course course;

    public ValueAnimation(T target, Property<T> property, Course course, float seconds) : base(target)
    {
        (this.target, this.property, this.course) = (target, property, course);
        Length = Finite(seconds);
    }

    /// <summary>
    /// Push replaces it after the read, to keep the home of the push it ends.
    /// </summary>
    private protected Vector4 Start { get; set; }

    private protected override void ReadStart() => Start = property.Read(target);

    private protected override void Show(double progress) => property.Write(target, course(Start, Eased((float)progress)));
}
