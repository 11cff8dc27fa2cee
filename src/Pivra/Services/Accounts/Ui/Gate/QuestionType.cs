/*
 * ParentalGateModel draws one of these at random and treats whatever isn't Multiplication as a
 * division.
 */
namespace Kivo.Core.UI;

public enum QuestionType
{
    Multiplication,
    Division,
}
